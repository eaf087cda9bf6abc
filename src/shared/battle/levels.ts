/** The minimum number of entries for each level. */
const levels = [
  [61, 'All-Star'],
  [31, 'Expert'],
  [16, 'Advanced'],
  [6, 'Intermediate'],
  [2, 'Beginner'],
  [1, 'Rookie'],
] as const;

export type Level = (typeof levels)[number][1] | 'Newbie';

export const levelOf = (entries = 0): Level => levels.find(([least]) => entries >= least)?.[1] ?? 'Newbie';
