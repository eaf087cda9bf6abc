import type { PowerSkillKey } from '#/shared/powerSkills';
import type { UserRecord } from '#/shared/records/userRecord';

export interface Power {
  key: PowerSkillKey;
  /** Points of all time. */
  rank: number;
  /** The share of a year's possible points, in percent. */
  rank_percent: number;
  /** The average rating of a year's answers. */
  rating?: string;
}

const order: readonly PowerSkillKey[] = [
  'ps_empathy',
  'ps_self_awareness',
  'ps_critical_thinking',
  'ps_leadership',
  'ps_initiative_making',
  'ps_optimism',
];

/** The skill in which somebody has made most of a year comes first. */
export const powersOf = ({ power_tag = {}, power_tag12 = {} }: UserRecord): Power[] =>
  order
    .map((key): Power => {
      const { point = 0, point_total = 0, rating = 0, answer = 0 } = power_tag12[key] ?? {};
      return {
        key,
        rank: power_tag[key]?.point ?? 0,
        rank_percent: point_total > 0 ? Math.min(100, (100 * point) / point_total) : 0,
        rating: point && answer && rating ? (rating / answer).toFixed(1) : undefined,
      };
    })
    .sort((a, b) => b.rank_percent - a.rank_percent || b.rank - a.rank);

/** The highest milestone that so many points have reached: 250, 500, 1k, 2k … */
export function milestoneOf(points: number): string | undefined {
  if (points < 250) return undefined;
  if (points < 1000) return points < 500 ? '250' : '500';
  return `${Math.floor(points / 1000)}k`;
}
