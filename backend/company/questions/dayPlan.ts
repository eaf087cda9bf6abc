import { Random } from '../random';
import { bank, type BankEntry } from './bank';
import type { Special } from './bank/fixed';

const pool = (fits: (entry: BankEntry) => boolean) => [...bank.values()].filter((entry) => entry.daily && fits(entry));

const choices = pool(({ question }) => 'answers' in question && question.answers.length > 2);
const quick = pool(({ question }) => 'ends' in question || ('answers' in question && question.answers.length === 2));
const open = pool(({ question }) => !('ends' in question || 'answers' in question));

/** The bank's questions of somebody's nth day: one of each kind, none again before all of its kind were asked. */
export function questionsOf(email: string, day: number): BankEntry[] {
  return [choices, quick, open].map((kind) => {
    const order = new Random(email).some(kind, kind.length);
    return order[day % order.length] as BankEntry;
  });
}

interface Asked {
  day: number;
  leads: boolean;
  hasManager: boolean;
  /** The month's request for peer feedback has not come yet. */
  peersDue: boolean;
}

/** The page of a special kind that ends somebody's nth day, if any: at most one, so that a day stays short. */
export function specialOf({ day, leads, hasManager, peersDue }: Asked): Special | undefined {
  if (day % 3 === 0) return leads && day % 2 === 0 ? 'gem' : 'coin';
  if (peersDue) return 'peers';
  return day % 10 === 5 && hasManager ? 'note' : undefined;
}
