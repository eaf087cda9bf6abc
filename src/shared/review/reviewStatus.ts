import type { Company } from '#/shared/company';
import type { Report } from '#/shared/people';
import { dayjs } from '#/shared/time';

export type ReviewStatus = 'completed' | 'pending' | 'overdue';

type Limits = Pick<Company['performance_review'], 'pending' | 'overdue'>;
type Dates = Pick<Report, 'got_gem_lastdate' | 'createdatetime'>;

/** Returns whether a review is due, by the company's limits in months. */
export function reviewStatus({ got_gem_lastdate, createdatetime }: Dates, limits: Limits, now: Date): ReviewStatus {
  const isWithin = (months: number, date: string | undefined) =>
    date !== undefined && dayjs(date).isAfter(dayjs(now).subtract(months, 'month'));
  if (isWithin(limits.pending, got_gem_lastdate)) return 'completed';
  return isWithin(limits.overdue, got_gem_lastdate || createdatetime) ? 'pending' : 'overdue';
}
