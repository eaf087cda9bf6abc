import type { DeviceProfile } from '../deviceProfiles';
import type { Props } from '../tree/view';
import { measure, type Span } from './spans';
import { graphemesOf, isTooWide, splitIntoLetters, type Word } from './words';

/** Breaks lines greedily, as iOS does. */
function fill(row: readonly Word[], room: number): Word[][] {
  let line: Word[] = [];
  const lines = [line];
  let used = 0;
  for (const word of row) {
    if (line.length && used + word.width - word.trailingSpace > room + 0.01) {
      line = [];
      lines.push(line);
      used = 0;
    }
    line.push(word);
    used += word.width;
  }
  return lines;
}

/** iOS's `push-out` strategy: leaves no single word on the last line. */
function pushOut(lines: Word[][]): Word[][] {
  const [before, last] = lines.slice(-2);
  if (before && last?.length === 1 && before.length > 2) last.unshift(before.pop()!);
  return lines;
}

/** Penalty for a line that is too wide. It outweighs any number of short lines. */
const TOO_WIDE = 1e12;

/**
 * Breaks lines as Android does: minimises the unused width of all lines together, so that none is much shorter. The
 * last line counts only with `isEven`.
 */
function balance(row: readonly Word[], room: number, isEven: boolean): Word[][] {
  const perLine = (row[0]?.parts[0]?.style.size ?? 0) * room;
  const sums = [0];
  for (const word of row) sums.push(sums.at(-1)! + word.width);
  // For each word: the lowest penalty of all lines up to it, and where the last of them starts.
  const ends = [{ score: 0, from: 0 }];
  for (let end = 1; end <= row.length; end++) {
    let best = { score: Number.POSITIVE_INFINITY, from: end - 1 };
    for (let from = end - 1; from >= 0; from--) {
      const free = room - (sums[end]! - sums[from]! - row[end - 1]!.trailingSpace);
      if (free < 0 && from < end - 1) break;
      const isLast = end === row.length && !isEven;
      const score = ends[from]!.score + (free < 0 ? TOO_WIDE : isLast ? 0 : free * free);
      if (score < best.score) best = { score, from };
    }
    ends.push({ ...best, score: best.score + perLine });
  }
  const lines: Word[][] = [];
  for (let end = row.length; end > 0; end = ends[end]!.from) lines.unshift(row.slice(ends[end]!.from, end));
  return lines.length ? lines : [[]];
}

export function breakLine({ platform }: DeviceProfile, row: readonly Word[], room: number, props: Props): Word[][] {
  const words = row.some((word) => isTooWide(word, room)) ? splitIntoLetters(row, room) : [...row];
  if (platform === 'android' && props.textBreakStrategy !== 'simple') {
    return balance(words, room, props.textBreakStrategy === 'balanced');
  }
  const lines = fill(words, room);
  return platform === 'ios' && props.lineBreakStrategyIOS === 'push-out' ? pushOut(lines) : lines;
}

/** Truncates a line with an ellipsis. */
export function truncate(parts: readonly Span[], room: number): Span[] {
  const kept = [...parts];
  const style = kept.at(-1)?.style;
  if (!style) return kept;
  const dots = { text: '…', style };
  const free = room - measure(dots);
  let used = kept.reduce((sum, part) => sum + measure(part), 0);
  while (kept.length && used > free) {
    const last = kept.pop()!;
    used -= measure(last);
    const rest = graphemesOf(last.text);
    while (rest.length && used + measure({ text: rest.join(''), style: last.style }) > free) rest.pop();
    if (rest.length) {
      kept.push({ text: rest.join('').trimEnd(), style: last.style });
      break;
    }
  }
  return [...kept, dots];
}
