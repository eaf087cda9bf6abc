import { companies } from '../companies';
import { inLanguage, languageOf, type Sentences } from './languages';
import { analyseText, excerpt } from './textAnalysis';
import { isHarsh } from './tones';

const between = (text: string, start: string, end: string): string => {
  const from = text.indexOf(start);
  return from < 0 ? '' : text.slice(from + start.length, text.indexOf(end, from)).trim();
};

const skilled: Sentences = [
  'Peers say that % is strong in *.',
  'เพื่อนร่วมงานบอกว่า % โดดเด่นเรื่อง *',
  'Rakan sekerja berkata % menyerlah dalam *.',
  'Os colegas dizem que % se destaca em *.',
];
const thanked: Sentences = [
  'Recently recognized for: “*”',
  'ได้รับคำชื่นชมล่าสุดว่า “*”',
  'Diiktiraf baru-baru ini kerana: “*”',
  'Reconhecimento recente: “*”',
];
const nothing: Sentences = [
  'Nobody has mentioned % lately.',
  'ช่วงนี้ยังไม่มีใครพูดถึง %',
  'Belum ada sesiapa menyebut tentang % kebelakangan ini.',
  'Ninguém comentou sobre % nos últimos tempos.',
];

const values = Object.values<{ name: string }>(companies.demo?.hashtag ?? {}).map(({ name }) => name);

/** Removes the names of company values, which follow each reason. */
const reasonOf = (thanks: string): string => {
  const value = values.find((name) => thanks.endsWith(` ${name}`));
  return value ? reasonOf(thanks.slice(0, -value.length - 1)) : thanks;
};

/** Summarises recent praise of an employee: one sentence from peer feedback, one from thanks. */
export function recentHighlights(prompt: string): string {
  const name = /employee's \(([^)]*)\)/.exec(prompt)?.[1] ?? '';
  const language = /Generate in (.+?) language/.exec(prompt)?.[1] ?? '';
  const skill = / excel at ([^:\n]+):/.exec(between(prompt, 'Peer Feedback:', 'Summary: ['))?.[1];
  const thanks = between(prompt, 'Peer Recognition:', '\n...')
    .split('"')
    .filter((text) => text.trim())
    .map(reasonOf);
  const readable = thanks.filter((text) => language.includes(languageOf(text)));
  const longest = (readable.length > 0 ? readable : thanks).reduce(
    (most, text) => (text.length > most.length ? text : most),
    '',
  );
  const say = (sentence: Sentences, what = '') =>
    inLanguage(sentence, language)
      .replace('%', () => name)
      .replace('*', () => what);
  const lines = [skill && say(skilled, skill), longest && say(thanked, excerpt(longest, 12))].filter(Boolean);
  return lines.join('\n\n') || say(nothing);
}

const low = /Did Not Meet|Partially Met|Rarely|Somewhat/;

/** Rates how well an example supports a rating, from 0 (not at all) to 4 (in detail). */
export function gradeExample(prompt: string) {
  const example = /supporting this rating: "([\s\S]*)"\s*\n\nEvaluate the example/.exec(prompt)?.[1] ?? '';
  const { words, hasReason, hasExample, tone } = analyseText(example, '');
  const praises = tone === 'Encouraging' || tone === 'Appreciative';
  const contradicts = low.test(/Rating given: .*/.exec(prompt)?.[0] ?? '') ? praises : isHarsh(tone);
  const detailed = hasReason || hasExample || /\d/.test(example);
  const grade = words < 3 ? 0 : contradicts ? 1 : words < 7 ? 2 : detailed && words >= 12 ? 4 : 3;
  return [{ case: grade }];
}

const improved: Sentences = [
  '*, such as [result or number] in [project or month].',
  '* เช่น [ผลลัพธ์หรือตัวเลข] ใน [โครงการหรือเดือน]',
];

/** Returns the manager's own sentence with placeholders for missing details. */
export function improveExample(prompt: string): string {
  const example = /real-world examples where possible\): "([\s\S]*?)"\n\nUse this/.exec(prompt)?.[1] ?? '';
  return inLanguage(improved, languageOf(example)).replace('*', () => excerpt(example, 14).replace('…', ''));
}

/** Rates how well a recognition matches each company value, from 0 to 10. */
export function alignment(prompt: string) {
  const text = (/Recognition: "([\s\S]*)"\s+Only respond/.exec(prompt)?.[1] ?? '').toLowerCase();
  const { rating } = analyseText(text, '');
  const values = prompt.matchAll(/\(core_value_ID = (\d+)\) ("[^"]*"(?: \([^)]*\))?)/g);
  return Object.fromEntries(
    [...values].map(([, id, value = '']) => {
      const named = value.toLowerCase().match(/\p{L}[\p{L}\p{M}]{3,}/gu) ?? [];
      const shared = named.filter((word) => text.includes(word.slice(0, 6))).length;
      return [id, { rating: Math.min(10, rating + Math.min(4, shared * 2)) }];
    }),
  );
}
