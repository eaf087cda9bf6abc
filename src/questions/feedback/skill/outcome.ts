import type { PowerSkillKey } from '#/shared/powerSkills';
import type { SkillRecord } from '../records';
import { afterQuestion, answerBar, type Level, levelsPassed, skipBar } from './skillPoints';
import { paceOf, type Progress } from './SkillBar';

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
export function answered(skill: PowerSkillKey, { points, levels }: SkillRecord, earned: number): Outcome {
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
export function skipped(skill: PowerSkillKey, { points }: SkillRecord): Progress {
  const { point } = points.allTime;
  return { skill, points: [point, point], bar: skipBar(points.year, afterQuestion(points, 0).year) };
}

interface Leaving {
  isLast: boolean;
  /** A full score is worth a longer look at the end. */
  isFull: boolean;
  outcome: Outcome;
}

/** How long the bar over the page is to be watched before the check-in goes on. */
export function watchTime({ isLast, isFull, outcome: { bar, passed } }: Leaving): number {
  const celebration = 2800 + paceOf(bar.earned ?? 0).time + (isLast && isFull ? 1800 : 0);
  return passed.length ? celebration : celebration + (isLast ? 300 : 800);
}
