/** Points needed for each level of a power skill. */
export const skillLevels = [250, 500, 1000, 1750, 2750, 4000, 5500, 7500, 10000, 13000];

export const skillLevelOf = (points: number): number => skillLevels.filter((needed) => points >= needed).length;

/** Maximum points of one question. */
export const POSSIBLE_POINTS = 80;
