/** "5.2", "0.0" */
export const kilometres = (metres: number | undefined): string => (Math.max(0, metres ?? 0) / 1000).toFixed(1);

/** "5.2", "0" */
export const totalKilometres = (metres: number): string => (metres > 0 ? kilometres(metres) : '0');

const endings = ['th', 'st', 'nd', 'rd'];

/** "1st", "12th". Also "111st", because only 11, 12 and 13 themselves are exceptions. */
export const ordinal = (rank: number): string =>
  `${rank}${(rank > 10 && rank < 14 ? undefined : endings[rank % 10]) ?? 'th'}`;
