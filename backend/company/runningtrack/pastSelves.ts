import type { Cloud } from '../feature';
import { dayOf, timeOf } from '../records';
import { monthBefore, monthDates, monthEarlier, monthOf } from './periods';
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

/** The hours between which past selves run, in the company's time zone. */
const [START, END] = [7, 22];

/**
 * The distance of a past self on some days of this month, up to now: last month's distance on the same days. Today's
 * part grows with each full hour.
 */
export function pastMetresOn(cloud: Cloud, { user }: PastSelf, dates: readonly string[]): number {
  const now = timeOf(cloud, { company: user.company });
  const today = now.slice(0, 10);
  const run = Math.min(1, Math.max(0, (Number(now.slice(11, 13)) - START) / (END - START)));
  const metres = (days: readonly string[]) => metresOn(cloud, user.email, monthEarlier(days));
  return (
    metres(dates.filter((date) => date < today)) + Math.round(run * metres(dates.filter((date) => date === today)))
  );
}

/** The distance that a past self has added to its house in a month, up to now. */
export const pastMetres = (cloud: Cloud, past: PastSelf, month: string): number =>
  month < monthOf(dayOf(cloud, { company: past.user.company }))
    ? monthMetres(cloud, past.user.email, monthBefore(month))
    : pastMetresOn(cloud, past, monthDates(month));
