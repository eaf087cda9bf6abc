import { type BankEntry, bank, categories } from '../questionBank';
import type { Special } from '../questionBank/fixed';
import type { Question } from '../questionBank/question';
import { Random } from '../random';

/** A choice, then something quick, then a few words. */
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
 * The bank's questions of somebody's nth day: one of each kind, each of another category and so with another
 * character. Everybody has an order of their own, in which nothing comes again before all of its kind were asked.
 */
export function questionsOf(email: string, day: number): BankEntry[] {
  const order = new Random(email).sample(categories, categories.length);
  return kinds.flatMap((_, kind) => {
    const category = order[(day + kind * 4) % order.length];
    const pool = (category && pools.get(category)?.[kind]) ?? [];
    return pool[Math.floor(day / order.length) % pool.length] ?? [];
  });
}

interface Asked {
  day: number;
  leads: boolean;
  hasManager: boolean;
  /** The month's request for peer feedback has not come yet. */
  peersDue: boolean;
  /** Nor has the month's word to the manager. */
  noteDue: boolean;
}

/** The page of a special kind on somebody's nth day, if any: at most one, so that a day stays short. */
export function specialOf({ day, leads, hasManager, peersDue, noteDue }: Asked): Special | undefined {
  if (day % 3 === 0) return leads && day % 2 === 0 ? 'gem' : 'coin';
  if (peersDue) return 'peers';
  return day % 10 === 5 && hasManager && noteDue ? 'note' : undefined;
}
