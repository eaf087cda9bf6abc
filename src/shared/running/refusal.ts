import { activeMark, hasBoosted, withDay } from './activeBoosters';
import { boosterOf, isSpeedUp, kindOf } from './boosters';
import type { Runner, RunningDay, Stage } from './records';
import { checkTarget, dayDifference } from './targets';

/** A runner as the records tell now; who has not walked yet has no day. */
export interface Entrant {
  runner: Runner;
  day?: RunningDay | null;
}

export interface BoosterUse {
  /** The avatar that carries the booster, with its record and how many are left. */
  avatar: string;
  stage: Stage;
  stock: number;
  user: Entrant;
  /** Of the user, by the user's own record: the profile of a runner may not tell it yet. */
  house: string | undefined;
  target?: Entrant;
  /** Who has used a booster on the user: may go along. */
  marker?: Entrant;
  /** On whom the user's last booster was used. */
  last?: Runner | null;
  /** What the clock of a runner shows, by their address: "YYYY-MM-DD HH:mm:ss". Colleagues live on other days. */
  timeOf: (email: string) => string;
  /** Numbers from 0 to below 1, for what is left to chance. */
  chance: () => number;
}

export type Refusal = 'used' | 'none left' | 'silenced' | 'ridden' | 'target';

/** Why somebody cannot use a booster now. */
export function refusalReason({ avatar, stock, user, house, target, timeOf }: BoosterUse): Refusal | undefined {
  const booster = boosterOf(avatar);
  const now = timeOf(user.runner.email);
  const mark = activeMark(withDay(user.runner, user.day), now);
  if (hasBoosted(user.runner, now)) return 'used';
  if (!booster || stock <= 0) return 'none left';
  if (mark === 'Silence') return 'silenced';
  // Those with a choice of target are not held back.
  const limited = booster.target === 'self' || booster.kind === 'Swap';
  if (mark === 'Piggyback' && limited && !isSpeedUp(booster.kind)) return 'ridden';
  if (booster.target === 'self') return undefined;
  if (!target || target.runner.email === user.runner.email) return 'target';
  const there = timeOf(target.runner.email);
  if (dayDifference(booster.kind, now, there)) return 'target';
  // A Shield raised meanwhile takes the Swap without effect.
  const shielded = booster.kind === 'Swap' && kindOf(target.day?.booster_key) === 'Shield';
  const { block } = checkTarget(booster.kind, house, withDay(target.runner, target.day), there);
  return (block && !shielded) || (booster.kind === 'Swap' && !target.day) ? 'target' : undefined;
}
