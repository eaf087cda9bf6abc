import { inLanguage, type Sentences } from './languages';
import { analyseText, excerpt } from './textAnalysis';
import { isHarsh } from './tones';

const overview: Sentences = [
  '% wrote most about this: “*”',
  '% พูดถึงเรื่องนี้มากที่สุด “*”',
  '% paling banyak menulis tentang: “*”',
  '% escreveu mais sobre isto: “*”',
];
const own: Sentences = [
  'You wrote most about this: “*”',
  'คุณพูดถึงเรื่องนี้มากที่สุด “*”',
  'Anda paling banyak menulis tentang: “*”',
  'Você escreveu mais sobre isto: “*”',
];
const care: Sentences = [
  'Ask what would make the work lighter, and agree on one thing to change this week.',
  'ลองถามว่าอะไรจะช่วยให้งานเบาลง แล้วตกลงกันว่าจะเปลี่ยนอะไรสักอย่างในสัปดาห์นี้',
];
const grow: Sentences = [
  'Ask what should come next, for example which task they would like to lead.',
  'ลองถามว่าอยากไปต่อทางไหน เช่น อยากลองนำงานชิ้นไหน',
];
const reflectCare: Sentences = [
  'You carry a lot at the moment. Saying early what you need helps your manager to help you.',
  'ช่วงนี้คุณแบกรับอยู่ไม่น้อย การบอกตั้งแต่เนิ่นๆ ว่าต้องการอะไรจะช่วยให้หัวหน้าช่วยคุณได้',
];
const reflectGrow: Sentences = [
  'You say openly what goes well. Adding what you want to learn next would round it off.',
  'คุณเล่าสิ่งที่ไปได้ดีอย่างเปิดเผย ถ้าเพิ่มว่าอยากเรียนรู้อะไรต่อก็จะครบถ้วน',
];

const speaker = /^([^:\n]+):(.+)$/gm;

/** Summarises an employee's conversations with their manager, for either of them. */
export function summarise(prompt: string) {
  const [log = '', form = ''] = prompt.slice(prompt.indexOf('<Conversation Log>') + 18).split('</Conversation Log>');
  const said = [...log.matchAll(speaker)].filter(([, name]) => name !== 'Manager');
  const messages = said.map(([, , message = '']) => message.trim()).sort((a, b) => b.length - a.length);
  const { tone } = analyseText(messages.join('\n'), '');
  const heavy = isHarsh(tone) || tone === 'Concerned';
  const about = (sentence: Sentences) =>
    inLanguage(sentence, form)
      .replace('%', () => said[0]?.[1] ?? '')
      .replace('*', () => excerpt(messages[0] ?? '', 12));
  const highlights = messages.slice(0, 2).map((message) => excerpt(message, 10));
  if (form.includes('action_item')) {
    return { overview: [about(overview)], highlights, action_item: inLanguage(heavy ? care : grow, form) };
  }
  return { summary: [about(own)], highlights, analysis: inLanguage(heavy ? reflectCare : reflectGrow, form) };
}
