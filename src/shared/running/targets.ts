import { shortName } from '#/shared/people/names';
import { activeMark, hasBoosted } from './activeBoosters';
import { type BoosterKind, boosterOf, isSpeedUp, joinsDays, keyOf, kindOf } from './boosters';
import type { Runner, RunningDay } from './records';

/** Whether a booster is blocked for a runner, and the booster that explains why it is or is not. */
export interface Candidate {
  block: boolean;
  boosterName: string;
}

const free: Candidate = { block: false, boosterName: '' };

export function checkTarget(kind: BoosterKind, house: string | undefined, runner: Runner, now: string): Candidate {
  const on = boosterOf(keyOf(kind))?.on;
  if (!on) return free;
  const mark = activeMark(runner, now);
  const marked = `${runner.act_boost_name_en ?? ''} x @${shortName(runner.act_name ?? '')}`;
  const boosted = hasBoosted(runner, now);
  const boosterName = boosted ? (runner.boost_name_en ?? '') : '';
  if (on.only && mark === on.only) return { block: false, boosterName: marked };
  const outOfReach = on.house && (on.house === 'own') !== (runner.house === house);
  // For a Stun on a runner of the same house, the runner's own booster is shown instead of another runner's.
  if (kind === 'Stun' && outOfReach) return { block: true, boosterName };
  if (mark && on.not.includes(mark)) return { block: true, boosterName: marked };
  if (outOfReach || on.only) return { block: true, boosterName };
  if (!boosted) return free;
  const own = kindOf(runner.boost_key);
  const open = own !== undefined && on.despite.includes(own) && (kind !== 'Piggyback' || !mark);
  return { block: !open, boosterName };
}

/**
 * Returns "yesterday" or "tomorrow" if the target's date differs from the user's and the booster needs the same date
 * for both. Dates are "YYYY-MM-DD", with or without a time.
 */
export function dayDifference(kind: BoosterKind | undefined, here: string, there: string) {
  const [today, theirs] = [here.slice(0, 10), there.slice(0, 10)];
  if (!joinsDays(kind) || theirs === today) return undefined;
  return theirs < today ? 'yesterday' : 'tomorrow';
}

/**
 * Returns the days that a Swap can take: those of runners in other houses on whom no other runner has used a booster
 * today.
 */
export const swapCandidates = <D extends RunningDay>(days: readonly D[], email: string, color: string): D[] =>
  days.filter(
    (day) =>
      !day.pastself &&
      day.email !== email &&
      day.color !== color &&
      !day.act_boost_key &&
      (!day.booster_key || isSpeedUp(kindOf(day.booster_key))),
  );
