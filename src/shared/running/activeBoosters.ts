import { type BoosterKind, isSpeedUp, kindOf } from './boosters';
import type { Mark, Runner, RunningDay } from './records';

/** What a booster did holds until its day is over; a moment "0000-00-00 00:00:00" never does. */
export const isActiveToday = (since: string | undefined, now: string): boolean =>
  (since ?? '').slice(0, 10) >= now.slice(0, 10);

/**
 * A runner with what the day's boosters did. Their own record may have lost a mark: whoever left it takes it back with their next
 * booster, though the day goes on here.
 */
export const withDay = (runner: Runner, day: RunningDay | null | undefined): Runner => ({ ...runner, ...day });

/** The booster of another runner that is on somebody today. What an own Conjure turned into is none. */
export function activeMark(runner: Mark, now: string): BoosterKind | undefined {
  const kind = isActiveToday(runner.act_boost_date, now) ? kindOf(runner.act_boost_key) : undefined;
  return isSpeedUp(kind) ? undefined : kind;
}

/** Whether somebody has used the day's own booster. */
export const hasBoosted = (runner: Pick<Runner, 'boost' | 'boost_date'>, now: string): boolean =>
  runner.boost === 1 && isActiveToday(runner.boost_date, now);
