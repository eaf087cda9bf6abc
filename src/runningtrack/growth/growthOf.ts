import type { RunningDay } from '#/shared/running/records';

type Day = Pick<RunningDay, 'date' | 'distance' | 'pastself'>;

/** Metres run this month, and last month up to the same day. */
export interface Growth {
  now: number;
  before: number;
}

/** Sums up a runner's days since the first of last month. Ignores entries of their past self. */
export function growthOf(days: readonly Day[], today: string): Growth {
  const sum = (of: (date: string) => boolean) =>
    days.reduce((all, { date, distance, pastself }) => (pastself || !of(date) ? all : all + (distance || 0)), 0);
  const [month, day] = [today.slice(0, 7), today.slice(8)];
  return {
    now: sum((date) => date.startsWith(month)),
    before: sum((date) => !date.startsWith(month) && date.slice(8) <= day),
  };
}

/** "2.3 km (+23%)", "-1.5 km (-12.5%)" */
export function improvement({ now, before }: Growth): string {
  const gain = now - before;
  const share = before ? (100 * gain) / before : now > 0 ? 100 : 0;
  return `${(gain / 1000).toFixed(1)} km (${gain >= 0 ? '+' : ''}${Math.round(100 * share) / 100}%)`;
}
