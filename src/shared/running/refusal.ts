import { activeMark, hasBoosted, withDay } from './activeBoosters';
import { boosterOf, isSpeedUp, kindOf } from './boosters';
import type { Runner, RunningDay, Stage } from './records';
import { checkTarget, dayDifference } from './targets';

/** A runner's profile and day. Runners who have not walked yet have no day. */
export interface Entrant {
  runner: Runner;
  day?: RunningDay | null;
}

export interface BoosterUse {
  /** The avatar that carries the booster, its stage and the number of boosters left. */
  avatar: string;
  stage: Stage;
  stock: number;
  user: Entrant;
  /** The user's house, from the user record: the runner's profile may not have it yet. */
  house: string | undefined;
  target?: Entrant;
  /** The runner who has used a booster on the user. Their day may change too. */
  marker?: Entrant;
  /** The runner on whom the user's last booster was used. */
  last?: Runner | null;
  /** Returns a runner's local time as "YYYY-MM-DD HH:mm:ss", by e-mail address. Runners may be on different dates. */
  timeOf: (email: string) => string;
  /** Returns a random number from 0 to below 1. */
  chance: () => number;
}

export type Refusal = 'used' | 'none left' | 'silenced' | 'ridden' | 'target';

/** Returns why the user can't use the booster now; undefined if they can. */
export function refusalReason({ avatar, stock, user, house, target, timeOf }: BoosterUse): Refusal | undefined {
  const booster = boosterOf(avatar);
  const now = timeOf(user.runner.email);
  const mark = activeMark(withDay(user.runner, user.day), now);
  if (hasBoosted(user.runner, now)) return 'used';
  if (!booster || stock <= 0) return 'none left';
  if (mark === 'Silence') return 'silenced';
  // Boosters with a choice of target stay available.
  const limited = booster.target === 'self' || booster.kind === 'Swap';
  if (mark === 'Piggyback' && limited && !isSpeedUp(booster.kind)) return 'ridden';
  if (booster.target === 'self') return undefined;
  if (!target || target.runner.email === user.runner.email) return 'target';
  const there = timeOf(target.runner.email);
  if (dayDifference(booster.kind, now, there)) return 'target';
  // If the target has just used a Shield, the Swap is accepted and has no effect.
  const shielded = booster.kind === 'Swap' && kindOf(target.day?.booster_key) === 'Shield';
  const { block } = checkTarget(booster.kind, house, withDay(target.runner, target.day), there);
  return (block && !shielded) || (booster.kind === 'Swap' && !target.day) ? 'target' : undefined;
}
