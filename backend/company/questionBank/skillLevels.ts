/** Points that lead to each level of a power skill, the first level first. */
export const skillLevels = [250, 500, 1000, 1750, 2750, 4000, 5500, 7500, 10000, 13000];

export const skillLevelOf = (points: number): number => skillLevels.filter((needed) => points >= needed).length;

/** What a question adds to the points that one could have in its skill. */
export const POSSIBLE_POINTS = 80;
