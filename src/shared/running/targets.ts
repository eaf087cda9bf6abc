import { shortName } from '#/shared/people/names';
import { activeMark, hasBoosted } from './activeBoosters';
import { type BoosterKind, boosterOf, isSpeedUp, joinsDays, keyOf, kindOf } from './boosters';
import type { Runner, RunningDay } from './records';

/** Whether a booster can be used on somebody, and the booster that tells why, or why not. */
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
  // A Stun and a house mate: what they use themselves says more than who else has been there.
  if (kind === 'Stun' && outOfReach) return { block: true, boosterName };
  if (mark && on.not.includes(mark)) return { block: true, boosterName: marked };
  if (outOfReach || on.only) return { block: true, boosterName };
  if (!boosted) return free;
  const own = kindOf(runner.boost_key);
  const open = own !== undefined && on.despite.includes(own) && (kind !== 'Piggyback' || !mark);
  return { block: !open, boosterName };
}

/**
 * Which day it is for somebody on whom a booster cannot be used for that: days that count together must be of one date.
 * Both clocks show "YYYY-MM-DD", with or without a time behind it.
 */
export function dayDifference(kind: BoosterKind | undefined, here: string, there: string) {
  const [today, theirs] = [here.slice(0, 10), there.slice(0, 10)];
  if (!joinsDays(kind) || theirs === today) return undefined;
  return theirs < today ? 'yesterday' : 'tomorrow';
}

/** Whose distance a Swap can take: those of other houses whom nobody has touched today. */
export const swapCandidates = <D extends RunningDay>(days: readonly D[], email: string, color: string): D[] =>
  days.filter(
    (day) =>
      !day.pastself &&
      day.email !== email &&
      day.color !== color &&
      !day.act_boost_key &&
      (!day.booster_key || isSpeedUp(kindOf(day.booster_key))),
  );
