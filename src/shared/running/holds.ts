import { type BoosterKind, isSpeedUp, kindOf } from './boosters';
import type { Mark, Runner } from './records';

/** What a booster did holds until its day is over; a moment "0000-00-00 00:00:00" never does. */
export const holds = (since: string | undefined, now: string): boolean =>
  (since ?? '').slice(0, 10) >= now.slice(0, 10);

/** The booster of another runner that is on somebody today. What an own Conjure turned into is none. */
export function markOn(runner: Mark, now: string): BoosterKind | undefined {
  const kind = holds(runner.act_boost_date, now) ? kindOf(runner.act_boost_key) : undefined;
  return isSpeedUp(kind) ? undefined : kind;
}

/** Whether somebody has used the day's own booster. */
export const hasBoosted = (runner: Pick<Runner, 'boost' | 'boost_date'>, now: string): boolean =>
  runner.boost === 1 && holds(runner.boost_date, now);
