import { dayjs } from '#/shared/time';
import type { Stored } from '#/shared/records/database';
import { type Colleague, colleagueOf, findFilm } from './colleague';

/** Peer feedback that the user got from somebody. */
export interface Review {
  email: string;
  /** "YYYY-MM-DD" */
  date?: string;
}

interface Candidate extends Colleague {
  available: boolean;
  note: string;
}

/** Whoever has as many requests this month can take no more. */
const FULLY_BOOKED = 2;

const MONTH = 'YYYY-MM';

function historyOf(email: string, reviews: readonly Review[], now: Date) {
  const dates = reviews.filter((review) => review.email === email).flatMap(({ date }) => date ?? []);
  const lastMonth = dayjs(now).subtract(1, 'month').format(MONTH);
  const latest = dates.toSorted().at(-1);
  return {
    lastMonth: dates.some((date) => date.startsWith(lastMonth)),
    months: latest ? dayjs(now).diff(dayjs(latest), 'month') : 0,
  };
}

function availabilityOf({ email, feedback }: Stored, reviews: readonly Review[], now: Date): [boolean, string] {
  const { lastMonth, months } = historyOf(email, reviews, now);
  if (lastMonth) return [false, 'Not Available (selected last month)'];
  if (feedback === undefined) return [false, 'Not Available'];
  if (feedback >= FULLY_BOOKED) return [false, 'Not Available (fully booked)'];
  if (months < 1) return [true, 'Available'];
  return [true, `Received ${months} ${months > 1 ? 'months' : 'month'} ago`];
}

interface Known {
  people: readonly Stored[];
  reviews: readonly Review[];
  /** E-mails of the user and of who is chosen already. */
  without: readonly string[];
}

/** The colleagues whose name contains what was typed, and whether each can be asked. */
export function findReviewers(query: string, { people, reviews, without }: Known, now = new Date()): Candidate[] {
  const others = people.filter(({ email }) => !without.includes(email));
  const found = findFilm(
    others.map((record) => ({ ...colleagueOf(record), record })),
    query,
  );
  return found.map(({ record, ...colleague }) => {
    const [available, note] = availabilityOf(record, reviews, now);
    return { ...colleague, available, note };
  });
}

/** A name with nothing but the initial of its last word. */
export function getFormatName(title: string): string {
  const words = title.trim().split(/\s+/);
  const last = words.pop() ?? '';
  return [...words, last.charAt(0)].join(' ');
}
