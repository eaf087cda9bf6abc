import type { PowerSkillKey } from '#/shared/powerSkills';
import { afterQuestion, answerBar, type Level, levelsPassed, skipBar } from '#/shared/powerSkills/points';
import type { SkillRecord } from '../records';
import { type Progress, paceOf } from './SkillBar';

export interface Outcome {
  /** Progress for the card, over the last twelve months. */
  card: Progress;
  /** Progress for the bar over the page, over all time. */
  bar: Progress;
  /** The skill's points after the answer. */
  point: number;
  passed: Level[];
}

/** Returns what an answer changes for its skill. */
export function outcomeOfAnswer(skill: PowerSkillKey, { points, levels }: SkillRecord, earned: number): Outcome {
  const after = afterQuestion(points, earned);
  const point = after.allTime.point;
  const progress = { skill, earned, points: [points.allTime.point, point] as const };
  return {
    card: { ...progress, bar: answerBar(points.year, after.year) },
    bar: { ...progress, bar: answerBar(points.allTime, after.allTime) },
    point,
    passed: levelsPassed(levels, point, earned),
  };
}

/** Returns the progress after a skip: the points stay, but the possible points grow, so the bar shrinks. */
export function progressOfSkip(skill: PowerSkillKey, { points }: SkillRecord): Progress {
  const { point } = points.allTime;
  return { skill, points: [point, point], bar: skipBar(points.year, afterQuestion(points, 0).year) };
}

/** Milliseconds until the bar slides out, and until the check-in continues. */
export interface BarTimes {
  hide: number;
  leave: number;
}

interface Leaving {
  isLast: boolean;
  /** Full effort, for which the last page stays longer. */
  isFull: boolean;
  outcome: Outcome;
}

export function answerTimes({ isLast, isFull, outcome: { bar, passed } }: Leaving): BarTimes {
  const filled = 1750 + paceOf(bar.earned ?? 0).time;
  const pause = passed.length ? 50 : isLast ? 350 : 850;
  return { hide: filled, leave: filled + pause + (isLast && isFull ? 1800 : 0) };
}

export const skipTimes = (isLast: boolean): BarTimes => ({ hide: 2400, leave: isLast ? 2650 : 3050 });
