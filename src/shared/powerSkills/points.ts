/** Points that a question adds to what somebody could have in its skill, answered or skipped. */
export const POSSIBLE_POINTS = 80;

/** Points in a skill, and what they could have been. */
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

/** Whoever has not answered a question of this skill yet has no records of it. */
export const skillPointsOf = (allTime: StoredPoints, year: StoredPoints): SkillPoints => ({
  allTime: pointsOf(allTime),
  year: pointsOf(year),
  averageRating: (Number(year?.rating) || 0) / (Number(year?.answer) || Infinity),
});

const grown = ({ point, point_total }: Points, earned: number): Points => ({
  point: point + earned,
  point_total: Math.max(point_total + POSSIBLE_POINTS, point + earned),
});

/** An answer earns its effort, a skip nothing. */
export const afterQuestion = (before: SkillPoints, earned: number): SkillPoints => ({
  ...before,
  allTime: grown(before.allTime, earned),
  year: grown(before.year, earned),
});

const share = (part: number, whole: number) => (whole > 0 ? Math.min(part / whole, 1) : 0);

/** How full the skill's bar is before and after an answer, 0 to 1. It is drawn against the total that holds afterwards. */
export const answerBar = (before: Points, after: Points) => ({
  from: share(before.point, after.point_total),
  to: share(after.point, after.point_total),
});

/** A skip leaves the points and raises the total: the bar shrinks. */
export const skipBar = (before: Points, after: Points) => ({
  from: share(before.point, before.point_total),
  to: share(after.point, after.point_total),
});

export interface Level {
  level: number;
  point: number;
}

/** The levels that an answer has passed, the lowest first. `levels` is keyed by name, where 10 comes before 9. */
export function levelsPassed(levels: Readonly<Record<string, Level>>, point: number, earned: number): Level[] {
  return Object.values(levels)
    .filter((level) => point - earned < level.point && point >= level.point)
    .toSorted((a, b) => a.level - b.level);
}
