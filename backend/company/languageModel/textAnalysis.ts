import { countMatches, isHarsh, toneOf } from './tones';

const reasons = [
  'because',
  'so that',
  'therefore',
  'since',
  'เพราะ',
  'เนื่องจาก',
  'เพื่อ',
  'kerana',
  'supaya',
  'porque',
  'para que',
];
const examples = [
  'for example',
  'for instance',
  'when ',
  'last week',
  'yesterday',
  'today',
  'เช่น',
  'ตอนที่',
  'เมื่อวาน',
  'สัปดาห์',
  'contoh',
  'semalam',
  'por exemplo',
  'quando',
  'ontem',
];

/** What speaks for a power skill, by its name in requests. */
const skills: Record<string, string[]> = {
  'Critical Thinking': [
    'reason',
    'cause',
    'compare',
    'question',
    'data',
    'assum',
    'สาเหตุ',
    'ข้อมูล',
    'วิเคราะห์',
    'punca',
    'data',
    'causa',
    'dados',
  ],
  Empathy: [
    'feel',
    'help',
    'listen',
    'understand',
    'support',
    'thank',
    'รู้สึก',
    'ช่วย',
    'รับฟัง',
    'เข้าใจ',
    'ขอบคุณ',
    'bantu',
    'rasa',
    'ajud',
    'sent',
  ],
  'Self-awareness': [
    'i learned',
    'i noticed',
    'i realised',
    'i realized',
    'my mistake',
    'next time',
    'i need',
    'เรียนรู้',
    'สังเกต',
    'ตัวเอง',
    'ครั้งหน้า',
    'saya sedar',
    'lain kali',
    'percebi',
    'aprendi',
  ],
  Leadership: [
    'team',
    'goal',
    'decid',
    'together',
    'responsib',
    'guide',
    'ทีม',
    'เป้าหมาย',
    'ตัดสินใจ',
    'รับผิดชอบ',
    'pasukan',
    'matlamat',
    'equipe',
    'meta',
  ],
  'Initiative-making': [
    'start',
    'try',
    'propose',
    'suggest',
    'i will',
    'idea',
    'เริ่ม',
    'ลอง',
    'เสนอ',
    'ไอเดีย',
    'mula',
    'cuba',
    'começ',
    'tent',
  ],
  Optimism: [
    'hope',
    'good',
    'better',
    'chance',
    'look forward',
    'solution',
    'หวัง',
    'ดีขึ้น',
    'โอกาส',
    'สดใส',
    'harap',
    'lebih baik',
    'esper',
    'melhor',
  ],
};

export interface TextAnalysis {
  words: number;
  hasReason: boolean;
  hasExample: boolean;
  tone: string;
  /** How well the skill shows, from 0 to 10. */
  rating: number;
}

const segments = new Intl.Segmenter('th', { granularity: 'word' });

/** Nobody reads on for ever, and finding words takes memory by the square of a text's length. */
const READ_AT_MOST = 10_000;
const beginningOf = (text: string): string => text.slice(0, READ_AT_MOST);

/** One by one: each found word holds on to a copy of the whole text. */
function* wordsOf(text: string): Iterable<{ segment: string; index: number }> {
  for (const { segment, index, isWordLike } of segments.segment(text)) if (isWordLike) yield { segment, index };
}

function distinctWords(text: string): number {
  const words = new Set<string>();
  for (const { segment } of wordsOf(text.toLowerCase())) words.add(segment);
  return words.size;
}

/** The first words of a text, as a quotation inside a sentence. */
export function excerpt(text: string, count: number): string {
  const line = beginningOf(text)
    .replace(/["\s]+/g, ' ')
    .trim();
  let found = 0;
  for (const { index } of wordsOf(line)) if (found++ === count) return `${line.slice(0, index).trimEnd()}…`;
  return line.replace(/[.!]+$/, '');
}

/** Reads what a person wrote: its substance, its tone, and how much of the skill is in it. */
export function analyseText(
  whole: string,
  skill: string,
  offered: (tone: string) => boolean = () => true,
): TextAnalysis {
  const text = beginningOf(whole);
  const words = distinctWords(text);
  const hasReason = countMatches(reasons, text) > 0;
  const hasExample = countMatches(examples, text) > 0;
  const tone = toneOf(text, offered);
  const substance = Math.min(4, words / 6) + (hasReason ? 1.5 : 0) + (hasExample ? 1.5 : 0);
  const shown = words < 4 ? 0 : Math.min(3, countMatches(skills[skill] ?? [], text) * 1.5);
  const rating = Math.round(Math.max(0, Math.min(10, substance + shown - (isHarsh(tone) ? 3 : 0))));
  return { words, hasReason, hasExample, tone, rating };
}

/** The passage that shows the skill best, word for word, or nothing. */
export function highlight(whole: string, skill: string): string[] {
  const text = beginningOf(whole);
  const separator = /\p{Script=Thai}/u.test(text) ? /[\n.!?,]+|\s+/u : /[\n.!?;,]+/u;
  const passages = text.split(separator).map((passage) => passage.trim());
  const scored = passages.map((passage) => ({ passage, score: countMatches(skills[skill] ?? [], passage) }));
  const best = scored.reduce((most, one) => (one.score > most.score ? one : most), { passage: '', score: 0 });
  return best.passage ? [best.passage] : [];
}
