import type { PowerSkillKey } from '#/shared/powerSkills';
import { afterQuestion, answerBar, type Level, levelsPassed, skipBar } from '#/shared/powerSkills/points';
import type { SkillRecord } from '../records';
import { type Progress, paceOf } from './SkillBar';

export interface Outcome {
  /** For the card, which looks at the last twelve months. */
  card: Progress;
  /** For the bar over the page, which looks at all time. */
  bar: Progress;
  /** The skill's points afterwards. */
  point: number;
  passed: Level[];
}

/** What an answer does for its skill. */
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

/** A skip leaves the points as they are, of a larger whole. */
export function progressOfSkip(skill: PowerSkillKey, { points }: SkillRecord): Progress {
  const { point } = points.allTime;
  return { skill, points: [point, point], bar: skipBar(points.year, afterQuestion(points, 0).year) };
}

/** The bar over the page slides in, fills and slides out again before the check-in goes on. */
export interface BarTimes {
  hide: number;
  leave: number;
}

interface Leaving {
  isLast: boolean;
  /** A full score is worth a longer look at the end. */
  isFull: boolean;
  outcome: Outcome;
}

export function answerTimes({ isLast, isFull, outcome: { bar, passed } }: Leaving): BarTimes {
  const filled = 1750 + paceOf(bar.earned ?? 0).time;
  const pause = passed.length ? 50 : isLast ? 350 : 850;
  return { hide: filled, leave: filled + pause + (isLast && isFull ? 1800 : 0) };
}

export const skipTimes = (isLast: boolean): BarTimes => ({ hide: 2400, leave: isLast ? 2650 : 3050 });
