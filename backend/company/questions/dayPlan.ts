import { dayNumber } from '../calendar';
import { type BankEntry, bank, categories } from '../questionBank';
import type { Special } from '../questionBank/fixed';
import type { Question } from '../questionBank/question';

/** The kinds of daily questions: multiple choice, then a scale or yes/no question, then a text. */
const kinds: ((question: Question) => boolean)[] = [
  (question) => 'answers' in question && question.answers.length > 2,
  (question) => 'ends' in question || ('answers' in question && question.answers.length === 2),
  (question) => !('ends' in question || 'answers' in question),
];

const pools = new Map(
  categories.map((category) => {
    const daily = [...bank.values()].filter((entry) => entry.daily && entry.category === category);
    return [category, kinds.map((fits) => daily.filter(({ question }) => fits(question)))];
  }),
);

/**
 * Returns the questions of a date: one of each kind, from different categories. All users get the same ones, because
 * the question above an anonymous answer would otherwise identify its author. A question is repeated only after all
 * others of its kind and category.
 */
export function questionsOf(date: string): BankEntry[] {
  const day = dayNumber(date);
  return kinds.flatMap((_, kind) => {
    const category = categories[(day + kind * 4) % categories.length];
    const pool = (category && pools.get(category)?.[kind]) ?? [];
    return pool[Math.floor(day / categories.length) % pool.length] ?? [];
  });
}

interface Asked {
  day: number;
  leads: boolean;
  hasManager: boolean;
  /** Whether this month's request for peer feedback is still missing. */
  peersDue: boolean;
  /** Whether this month's private note to the manager is still missing. */
  noteDue: boolean;
}

/** Returns the special page of a user's nth day, if any. There is at most one, to keep the day short. */
export function specialOf({ day, leads, hasManager, peersDue, noteDue }: Asked): Special | undefined {
  if (day % 3 === 0) return leads && day % 2 === 0 ? 'gem' : 'coin';
  if (peersDue) return 'peers';
  return day % 10 === 5 && hasManager && noteDue ? 'note' : undefined;
}
