import type { PowerSkillKey } from '#/shared/powerSkills';
import type { UserRecord } from '#/shared/records/userRecord';

export interface Power {
  key: PowerSkillKey;
  /** Points of all time. */
  rank: number;
  /** Percentage of the possible points in a year. */
  rank_percent: number;
  /** Average rating of a year's answers, with one decimal place. */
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

/** Returns the power skills, with the highest percentage first. */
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

/** Returns the highest milestone reached: 250, 500, 1k, 2k … */
export function milestoneOf(points: number): string | undefined {
  if (points < 250) return undefined;
  if (points < 1000) return points < 500 ? '250' : '500';
  return `${Math.floor(points / 1000)}k`;
}
