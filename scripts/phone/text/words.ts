import { measure, type Span } from './spans';

/** Text without a line break opportunity. It can have several spans. */
export interface Word {
  parts: Span[];
  width: number;
  /** Width of the trailing spaces, which may stick out of a line. */
  trailingSpace: number;
}

export const THAI = /\p{Script=Thai}/u;
export const EMOJI = /\p{Emoji_Presentation}|\p{Extended_Pictographic}\uFE0F/u;

const thaiWords = new Intl.Segmenter('th', { granularity: 'word' });
const letters = new Intl.Segmenter('en', { granularity: 'grapheme' });

export const graphemesOf = (text: string): string[] => Array.from(letters.segment(text), ({ segment }) => segment);

/** Splits a text where a line may break: after spaces, hyphens and slashes, between Thai words and around emoji. */
function splitAtBreaks(text: string): string[] {
  const found: string[] = [];
  const join = (part: string) => found.push((found.pop() ?? '') + part);
  for (const [part] of text.matchAll(/[^\s\-–—/]*(?:[-–—/]+(?!\d)|[-/](?=\d)|\s+|$)/gu)) {
    if (!part) continue;
    if (!THAI.test(part) && !EMOJI.test(part)) {
      // "3/4" and "-5" stay together.
      if (/[-/]$/.test(found.at(-1) ?? '') && /^\d/.test(part)) join(part);
      else found.push(part);
      continue;
    }
    let isFirst = true;
    for (const { segment, isWordLike } of thaiWords.segment(part)) {
      if (isFirst || (isWordLike ? THAI : EMOJI).test(segment)) found.push(segment);
      else join(segment);
      isFirst = false;
    }
  }
  return found;
}

function wordOf(parts: Span[]): Word {
  const last = parts.at(-1);
  const blanks = last && /\s+$/.exec(last.text)?.[0];
  return {
    parts,
    width: parts.reduce((sum, part) => sum + measure(part), 0),
    trailingSpace: blanks ? measure({ text: blanks, style: last.style }) : 0,
  };
}

/** Returns the words of each line of the source text, which "\n" separates. */
export function wordsOf(spans: readonly Span[]): Word[][] {
  let [index, used] = [0, 0];
  const take = (length: number): Span[] => {
    const parts: Span[] = [];
    for (let left = length; left > 0; ) {
      const span = spans[index]!;
      const text = span.text.slice(used, used + left);
      parts.push({ text, style: span.style });
      left -= text.length;
      used += text.length;
      if (used === span.text.length) [index, used] = [index + 1, 0];
    }
    return parts;
  };
  const rows = spans
    .map(({ text }) => text)
    .join('')
    .split('\n');
  return rows.map((row, at) => {
    const words = splitAtBreaks(row).map((piece) => wordOf(take(piece.length)));
    if (at < rows.length - 1) take(1);
    return words;
  });
}

export const isTooWide = ({ width, trailingSpace }: Word, room: number): boolean => width - trailingSpace > room;

/** Splits words that are too wide for a line into their characters. */
export const splitIntoLetters = (row: readonly Word[], room: number): Word[] =>
  row.flatMap((word) =>
    isTooWide(word, room)
      ? word.parts.flatMap(({ text, style }) => graphemesOf(text).map((letter) => wordOf([{ text: letter, style }])))
      : [word],
  );
