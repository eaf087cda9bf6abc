import { emoji } from '#/shared/language/emoji';

/** Thresholds of the score, and whether the text has reached each. */
export type Thresholds = Readonly<Record<string, boolean>>;

/** Initial thresholds of a form, until those in the database at `/calltoneapi` have loaded. */
export const initialThresholds: Thresholds = { 25: false, 50: false, 75: false, 100: false };

interface EffortInput {
  feedback: string;
  toneCheck?: Thresholds | null;
  /** Number of characters for a full score. Every form passes 100. */
  targetScore: number;
  /** The tone that is shown now. */
  emojiTone: string;
  messageTone: string;
  /** Requests a tone regardless of the thresholds. */
  calculate?: boolean;
}

export interface Effort {
  /** At most 100. */
  effort: number;
  effort_all: number;
  animated_color: string;
  emojiTone: string;
  messageTone: string;
  /** Input for the next call. */
  toneCheck: Thresholds;
  /** Whether to request the tone now. */
  cal: boolean;
}

const punctuation = /[!-/:;<>?@\\^{}~—‘’“”•€]/g;

/** Removes emojis and punctuation, so that only words count. */
export const withoutPunctuation = (text: string) => text.replace(emoji, '').replace(punctuation, '');

const words = (text: string) => text.trim().split(' ');

/** Scores a text by its length and its share of distinct words, in percent of `target`. */
export function effortScore(text: string, target: number): number {
  const cleaned = withoutPunctuation(text);
  const pieces = words(cleaned);
  const distinct = new Set(pieces.map((piece) => piece.trim())).size;
  return (((distinct / pieces.length) * cleaned.length) / target) * 100;
}

/** Returns the ring's colour, from red through yellow to green. */
export function effortColor(effort: number): string {
  if (!(effort > 0)) return '#5C3EEB';
  if (effort < 50) return `rgb(255, ${80 + (effort / 50) * 145}, 0)`;
  if (effort === 50) return 'rgb(255, 225, 0)';
  if (effort < 80) return `rgb(${255 - ((effort - 50) / 30) * 185},${225 + ((effort - 50) / 30) * 30}, 0)`;
  if (effort === 80) return 'rgb(70, 255, 0)';
  if (effort < 100) return `rgb(70,${255 - ((effort - 80) / 20) * 35}, 0)`;
  return 'rgb(70, 220, 70)';
}

/** Scores a text while the user types, and returns whether to request its tone. */
export function OpenAI(input: EffortInput): Effort {
  const { feedback, targetScore, calculate = false } = input;
  const effort = effortScore(feedback, targetScore);
  const toneCheck = input.toneCheck ?? {};
  const thresholds = Object.keys(toneCheck)
    .map(Number)
    .sort((a, b) => a - b);
  const tooLow = thresholds[0] !== undefined && effort < thresholds[0];
  return {
    effort: Math.min(effort, 100),
    effort_all: effort,
    animated_color: effortColor(effort),
    emojiTone: tooLow ? '😶' : input.emojiTone,
    messageTone: tooLow ? '' : input.messageTone,
    toneCheck: Object.fromEntries(thresholds.map((threshold) => [threshold, effort >= threshold])),
    cal: calculate || thresholds.some((threshold) => effort >= threshold && !toneCheck[threshold]),
  };
}
