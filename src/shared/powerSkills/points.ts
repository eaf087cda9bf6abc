/** Points that each question adds to the possible total of its skill, answered or skipped. */
export const POSSIBLE_POINTS = 80;

/** The points earned in a skill, and the possible total. */
export interface Points {
  point: number;
  point_total: number;
}

/** The user's points in the question's skill: of all time and of the last twelve months. */
export interface SkillPoints {
  allTime: Points;
  year: Points;
  /** Average rating of the answers of the last twelve months. */
  averageRating: number;
}

type StoredPoints = Partial<Points & { rating: number; answer: number }> | null | undefined;

const pointsOf = (stored: StoredPoints): Points => ({
  point: Number(stored?.point) || 0,
  point_total: Number(stored?.point_total) || 0,
});

/** Converts stored points. There are none before the user's first question of this skill. */
export const skillPointsOf = (allTime: StoredPoints, year: StoredPoints): SkillPoints => ({
  allTime: pointsOf(allTime),
  year: pointsOf(year),
  averageRating: (Number(year?.rating) || 0) / (Number(year?.answer) || Infinity),
});

const grown = ({ point, point_total }: Points, earned: number): Points => ({
  point: point + earned,
  point_total: Math.max(point_total + POSSIBLE_POINTS, point + earned),
});

/** Returns the points after a question. `earned` is the effort of the answer, 0 if it was skipped. */
export const afterQuestion = (before: SkillPoints, earned: number): SkillPoints => ({
  ...before,
  allTime: grown(before.allTime, earned),
  year: grown(before.year, earned),
});

const share = (part: number, whole: number) => (whole > 0 ? Math.min(part / whole, 1) : 0);

/** Returns how full the skill's bar is before and after an answer, from 0 to 1. Both are relative to the new total. */
export const answerBar = (before: Points, after: Points) => ({
  from: share(before.point, after.point_total),
  to: share(after.point, after.point_total),
});

/** Returns the same for a skipped question. It raises only the possible total, so the bar shrinks. */
export const skipBar = (before: Points, after: Points) => ({
  from: share(before.point, before.point_total),
  to: share(after.point, after.point_total),
});

export interface Level {
  level: number;
  point: number;
}

/**
 * Returns the levels that an answer has reached, lowest first. They must be sorted: in the order of the keys, 10 comes
 * before 9.
 */
export function levelsPassed(levels: Readonly<Record<string, Level>>, point: number, earned: number): Level[] {
  return Object.values(levels)
    .filter((level) => point - earned < level.point && point >= level.point)
    .toSorted((a, b) => a.level - b.level);
}
