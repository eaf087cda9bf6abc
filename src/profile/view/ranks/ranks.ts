import { fullName } from '#/shared/people/names';
import type { Stored } from '#/shared/records/database';
import { figureOf, type Metric, metrics, type Period } from './metrics';

type Figure = (user: Stored) => number;

interface Place {
  /** People with the same figure share a rank, and no rank is left out. */
  rank: number;
  /** The rank of the lowest figure. */
  last: number;
}

/** Somebody's place among all users. Whoever is missing among them has the last one. */
export function getRank(users: readonly Stored[], figure: Figure, email: string): Place {
  const figures = new Set<number>();
  let own: number | undefined;
  for (const user of users) {
    const value = figure(user);
    figures.add(value);
    if (user.email === email) own = value;
  }
  const last = figures.size;
  if (own === undefined) return { rank: last, last };
  let rank = 1;
  for (const value of figures) if (value > own) rank += 1;
  return { rank, last };
}

/** A metric of one person: the value, and the place that it has in the company. */
export interface Entry {
  metric: Metric;
  value: number;
  value_month: number;
  rank_all: number;
  rank_month: number;
  last_month: number;
}

/** What somebody does best comes first. */
export function entriesOf(users: readonly Stored[], person: Stored): Entry[] {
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

/** A line of a leaderboard. Only the first of those with the same figure shows their rank. */
export interface RankedRow {
  user: Stored;
  name: string;
  value: number;
  rank: number | '-';
}

const byCharacter = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1);

export function rankedBy(users: readonly Stored[], figure: Figure): RankedRow[] {
  const rows = users
    .map((user) => ({ user, name: fullName(user), value: figure(user) }))
    .sort((a, b) => b.value - a.value || byCharacter(a.name, b.name));
  let next = 1;
  return rows.map((row, index) => ({ ...row, rank: row.value === rows[index - 1]?.value ? '-' : next++ }));
}

const endings: Record<string, string> = { 1: 'st', 2: 'nd', 3: 'rd' };

/** "1st", "12th", "23rd". */
export const getOrdinalSuffix = (place: number): string =>
  place + ((Math.floor(place / 10) % 10 === 1 ? undefined : endings[place % 10]) ?? 'th');

/** How much of its length a bar fills for a rank: all of it for the first, nothing for the last. */
export function shareOf(rank: number, last: number): number {
  if (rank === 1) return 1;
  return rank > 0 && last > 0 ? Math.max(0, (last - rank) / last) : 0;
}
