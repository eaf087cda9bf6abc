import { textOr } from '#/shared/records/textOr';
import { type BoosterKind, isSpeedUp, kindOf } from './boosters';
import type { Mark, Runner, RunningDay } from './records';

/**
 * Whether a booster that was used at `since` is still active: it lasts until the end of its day. "0000-00-00 00:00:00"
 * means never.
 */
export const isActiveToday = (since: string | undefined, now: string): boolean =>
  textOr('', since).slice(0, 10) >= now.slice(0, 10);

/**
 * Merges the day's boosters into the runner's record. That record may lack another runner's booster: it is cleared
 * there when the other runner uses their next one, but still counts for this day.
 */
export const withDay = (runner: Runner, day: RunningDay | null | undefined): Runner => ({ ...runner, ...day });

/**
 * Returns the booster that another runner has used on this one today. A booster drawn by the runner's own Conjure does
 * not count.
 */
export function activeMark(runner: Mark, now: string): BoosterKind | undefined {
  const kind = isActiveToday(runner.act_boost_date, now) ? kindOf(runner.act_boost_key) : undefined;
  return isSpeedUp(kind) ? undefined : kind;
}

/** Whether the runner has already used a booster today. */
export const hasBoosted = (runner: Pick<Runner, 'boost' | 'boost_date'>, now: string): boolean =>
  runner.boost === 1 && isActiveToday(runner.boost_date, now);
