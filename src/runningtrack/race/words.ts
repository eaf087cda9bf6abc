/** "5.2" */
export const kilometres = (metres: number | undefined): string => ((metres ?? 0) / 1000).toFixed(1);

const endings = ['th', 'st', 'nd', 'rd'];

/** "1st", "12th", and "111st": only the three numbers themselves are exceptions. */
export const ordinal = (place: number): string =>
  `${place}${(place > 10 && place < 14 ? undefined : endings[place % 10]) ?? 'th'}`;
