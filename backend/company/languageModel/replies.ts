import { inLanguage, languageOf, type Sentences } from './languages';
import { analyseText, excerpt } from './textAnalysis';
import { isHarsh } from './tones';

export type Mood = 'worried' | 'happy' | 'plain';

const fromManager: Record<Mood, Sentences> = {
  worried: [
    'Thank you for telling me about this. What would take the most off your shoulders this week? I will start there.',
    'ขอบคุณที่บอกเรื่องนี้นะ สัปดาห์นี้มีอะไรที่ช่วยให้เบาลงได้มากที่สุดบ้าง เดี๋ยวเริ่มจากตรงนั้นก่อน',
    'Terima kasih kerana memberitahu saya. Apakah yang boleh meringankan beban anda minggu ini? Saya akan mulakan dari situ.',
    'Que bom que você me contou. O que mais aliviaria a sua semana? Vou começar por aí.',
  ],
  happy: [
    'That is good to hear, and thank you for sharing it. What made it work so well? Let us do more of it.',
    'ดีใจที่ได้ยินแบบนี้ ขอบคุณที่เล่าให้ฟังนะ อะไรทำให้งานออกมาดีขนาดนี้ ไว้มาทำแบบนี้กันอีกนะ',
    'Gembira mendengarnya, dan terima kasih kerana berkongsi. Apakah yang menjadikannya begitu baik? Mari kita teruskan.',
    'Adorei saber disso, e agradeço por compartilhar. O que fez dar tão certo? Vamos fazer mais assim.',
  ],
  plain: [
    'Thank you for the feedback. Could you give me one example, so that I know where to begin?',
    'ขอบคุณสำหรับฟีดแบ็กนะ ช่วยยกตัวอย่างสักเรื่องได้ไหม จะได้รู้ว่าควรเริ่มจากตรงไหน',
    'Terima kasih atas maklum balas ini. Boleh beri saya satu contoh, supaya saya tahu hendak bermula dari mana?',
    'Agradeço o feedback. Você pode me dar um exemplo, para eu saber por onde começar?',
  ],
};

const fromEmployee: Sentences = [
  'Thank you for getting back to me. I will try that this week and tell you how it goes.',
  'ขอบคุณสำหรับคำตอบ สัปดาห์นี้จะลองทำดู แล้วจะมาเล่าให้ฟังว่าเป็นยังไง',
  'Terima kasih kerana membalas. Saya akan cuba minggu ini dan beritahu hasilnya.',
  'Agradeço o retorno. Vou tentar isso esta semana e depois conto como foi.',
];

const about: Sentences = ['They wrote: “%”', 'เขาเขียนว่า “%”', 'Mereka menulis: “%”', 'A pessoa escreveu: “%”'];

export function moodOf(text: string): Mood {
  const { tone } = analyseText(text, '');
  if (isHarsh(tone) || tone === 'Concerned') return 'worried';
  return ['Appreciative', 'Encouraging', 'Friendly', 'Collaborative'].includes(tone) ? 'happy' : 'plain';
}

/** Suggests a manager's reply to the first message of a thread, with a quote of that message. */
export function firstReply(prompt: string) {
  const current = prompt.slice(prompt.indexOf('<Current Conversation>'));
  const message = /\nManager:.*\n[^:\n]*:([\s\S]*?)\nManager: +\[/.exec(current)?.[1] ?? '';
  const language = current.slice(current.indexOf('</Current Conversation>'));
  return [
    {
      context: inLanguage(about, language).replace('%', () => excerpt(message, 12)),
      manager_reply: inLanguage(fromManager[moodOf(message)], language),
    },
  ];
}

/** Suggests the next message of a thread, as manager or employee. */
export function nextReply(prompt: string): string {
  const [open = '', side = '', language = ''] = /\n([^:\n]*): ?\[reply to generate in ([^\]]+)\]/.exec(prompt) ?? [];
  if (side !== 'Manager') return inLanguage(fromEmployee, language);
  const lines = prompt.slice(0, prompt.indexOf(open)).split('\n');
  const last = lines.findLast((line) => !line.startsWith('Manager:')) ?? '';
  return inLanguage(fromManager[moodOf(last)], language);
}

const comments: Record<'tone' | 'care' | 'short' | 'good', Sentences> = {
  tone: ['Say it more kindly, and it will be heard.', 'พูดให้อ่อนโยนขึ้น คนฟังจะเปิดใจมากขึ้น'],
  care: ['Show that you understand how it feels.', 'ลองบอกให้รู้ว่าคุณเข้าใจความรู้สึกของเขา'],
  short: ['Answer the point that was raised in one more sentence.', 'ตอบประเด็นที่เขาพูดถึงเพิ่มอีกสักประโยค'],
  good: ['Clear and caring. Keep answering like this.', 'ชัดเจนและใส่ใจ ตอบแบบนี้ต่อไปนะ'],
};

/** Rates how well the last reply answers the feedback, from 0 to 100. */
export function replyScore(prompt: string) {
  const reply = prompt.slice(prompt.lastIndexOf('\nReply:') + '\nReply:'.length);
  const { words, tone } = analyseText(reply, '');
  const harsh = isHarsh(tone);
  const factors = {
    Relevance: words >= 6,
    Empathy: !harsh && tone !== 'Respectful',
    Clarity: words >= 3 && words <= 80,
    Positivity: !harsh,
  };
  const met = Object.values(factors).filter(Boolean).length;
  const comment = harsh ? 'tone' : !factors.Relevance ? 'short' : !factors.Empathy ? 'care' : 'good';
  return {
    ...factors,
    TotalRES: Math.min(100, met * 20 + Math.min(20, words)),
    Comments: inLanguage(comments[comment], languageOf(reply)),
  };
}
