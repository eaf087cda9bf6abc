import type { Cloud } from '../feature';
import { monthBefore, monthDates, monthEarlier } from './periods';
import type { Racer } from './racers';
import { metresOn, monthMetres } from './totals';

export type PastSelf = Racer;

/**
 * Returns extra runners for houses with fewer active members than the strongest one: their best runners of last month,
 * who run along with last month's distances.
 */
export function pastSelves(cloud: Cloud, racers: readonly Racer[], month: string): PastSelf[] {
  const lastMonth = monthBefore(month);
  const active = new Map<string, { racer: Racer; metres: number }[]>();
  for (const racer of racers) {
    const metres = monthMetres(cloud, racer.user.email, lastMonth);
    if (!racer.user.house || metres === 0) continue;
    active.set(racer.user.house, [...(active.get(racer.user.house) ?? []), { racer, metres }]);
  }
  const most = Math.max(0, ...[...active.values()].map(({ length }) => length));
  return [...active.values()].flatMap((members) =>
    members
      .sort((one, other) => other.metres - one.metres)
      .slice(0, most - members.length)
      .map(({ racer }) => racer),
  );
}

/** The distance that a past self has added to its house so far this month. */
export const pastMetres = (cloud: Cloud, { user }: PastSelf, month: string, today: string): number =>
  month < today.slice(0, 7)
    ? monthMetres(cloud, user.email, monthBefore(month))
    : metresOn(cloud, user.email, monthEarlier(monthDates(month).filter((date) => date <= today)));
