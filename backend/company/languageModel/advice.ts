import { inLanguage, type Sentences } from './languages';
import type { TextAnalysis } from './textAnalysis';

const praise: Record<'rich' | 'clear' | 'short', Sentences> = {
  rich: [
    'You say what happened and why it matters, which makes this easy to act on.',
    'คุณเล่าทั้งสิ่งที่เกิดขึ้นและบอกว่าทำไมเรื่องนี้ถึงสำคัญ ทำให้นำไปใช้ต่อได้ง่าย',
    'Anda menerangkan apa yang berlaku dan mengapa ia penting, jadi orang lain mudah bertindak.',
    'Você conta o que aconteceu e por que isso importa, e assim fica fácil agir.',
  ],
  clear: [
    'Your point comes across clearly and in your own voice.',
    'คุณสื่อประเด็นได้ชัดเจนและเป็นตัวของตัวเอง',
    'Maksud anda jelas dan disampaikan dengan gaya anda sendiri.',
    'Sua ideia está clara e tem a sua cara.',
  ],
  short: [
    'Thank you for starting this conversation.',
    'ขอบคุณที่เริ่มบทสนทนานี้',
    'Terima kasih kerana memulakan perbualan ini.',
    'Que bom que você começou esta conversa.',
  ],
};

const next: Record<'words' | 'tone' | 'example' | 'reason' | 'keep', Sentences> = {
  words: [
    'Add a sentence or two about what you have in mind.',
    'ลองเพิ่มอีกสักประโยคสองประโยคว่าคุณกำลังนึกถึงเรื่องอะไร',
    'Tambah satu dua ayat tentang apa yang anda fikirkan.',
    'Acrescente uma ou duas frases sobre o que você tem em mente.',
  ],
  tone: [
    'Say what you need instead of what annoys you, and it will be heard.',
    'ลองบอกสิ่งที่คุณต้องการแทนสิ่งที่กวนใจ คนฟังจะเปิดรับมากขึ้น',
    'Nyatakan apa yang anda perlukan, bukan apa yang mengganggu, supaya anda didengari.',
    'Diga do que você precisa, em vez do que te irrita, e vão te ouvir melhor.',
  ],
  example: [
    'Name one moment as an example, so that others can picture it.',
    'ลองยกตัวอย่างสักเหตุการณ์ คนอื่นจะเห็นภาพชัดขึ้น',
    'Beri satu contoh supaya orang lain dapat membayangkannya.',
    'Dê um exemplo concreto, para que os outros consigam visualizar.',
  ],
  reason: [
    'Say why it matters to you; a reason invites an answer.',
    'ลองบอกว่าทำไมเรื่องนี้สำคัญกับคุณ เหตุผลจะชวนให้คนอยากตอบ',
    'Beritahu mengapa perkara ini penting bagi anda; orang lebih mudah menjawab apabila tahu sebabnya.',
    'Conte por que isso importa para você; quem entende o motivo responde melhor.',
  ],
  keep: [
    'Keep it up, and ask what the other person thinks.',
    'ทำแบบนี้ต่อไป แล้วลองถามความเห็นของอีกฝ่ายด้วย',
    'Teruskan, dan tanya pendapat pihak lain juga.',
    'Continue assim, e pergunte o que a outra pessoa acha.',
  ],
};

function nextStep({ words, hasExample, hasReason }: TextAnalysis, isHarsh: boolean): keyof typeof next {
  if (isHarsh) return 'tone';
  if (words < 10) return 'words';
  if (!hasExample) return 'example';
  return hasReason ? 'keep' : 'reason';
}

/** Returns praise and one suggestion for a text, in the requested language. */
export function advise(analysis: TextAnalysis, isHarsh: boolean, language: string): [string, string] {
  const good = analysis.words < 10 ? 'short' : analysis.hasReason && analysis.hasExample ? 'rich' : 'clear';
  return [inLanguage(praise[good], language), inLanguage(next[nextStep(analysis, isHarsh)], language)];
}
