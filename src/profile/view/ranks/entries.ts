import { getRank } from '#/shared/people/ranks';
import type { KnownUser } from '#/shared/records/userRecord';
import { figureOf, type Metric, metrics, type Period } from './metrics';

/** A person's value for a metric, and their rank in the company. */
export interface Entry {
  metric: Metric;
  value: number;
  value_month: number;
  rank_all: number;
  rank_month: number;
  last_month: number;
}

/** Returns a person's metrics, best rank first. */
export function entriesOf(users: readonly KnownUser[], person: KnownUser): Entry[] {
  const entries = metrics.map((metric) => {
    const place = (period: Period) => getRank(users, figureOf(metric.id, period), person.email);
    const month = place('month');
    return {
      metric,
      value: figureOf(metric.id, 'all')(person),
      value_month: figureOf(metric.id, 'month')(person),
      rank_all: place('all').rank,
      rank_month: month.rank,
      last_month: month.last,
    };
  });
  return entries.toSorted((a, b) => a.rank_all - b.rank_all);
}
