import type { Colleague, RowDetails } from '#/shared/people';
import { dayjs } from '#/shared/time';

/** Peer feedback that the user has received. */
export interface Review {
  email: string;
  /** "YYYY-MM-DD" */
  date?: string;
}

/** Number of requests in a month from which a colleague is not available. */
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

function stateOf({ email, feedback }: Colleague, reviews: readonly Review[], now: Date): [boolean, string] {
  const { lastMonth, months } = historyOf(email, reviews, now);
  if (lastMonth) return [false, 'Not Available (selected last month)'];
  if (feedback === undefined) return [false, 'Not Available'];
  if (feedback >= FULLY_BOOKED) return [false, 'Not Available (fully booked)'];
  if (months < 1) return [true, 'Available'];
  return [true, `Received ${months} ${months > 1 ? 'months' : 'month'} ago`];
}

/** Whether a colleague can be asked for feedback this month, and why. */
export function availabilityOf(person: Colleague, reviews: readonly Review[], now = new Date()): RowDetails {
  const [available, note] = stateOf(person, reviews, now);
  return { available, note };
}
