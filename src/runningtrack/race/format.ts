/** "5.2"; "0.0" for whoever has not moved. */
export const kilometres = (metres: number | undefined): string => (Math.max(0, metres ?? 0) / 1000).toFixed(1);

/** The same where nothing is written without a decimal: "5.2", "0". */
export const totalKilometres = (metres: number): string => (metres > 0 ? kilometres(metres) : '0');

const endings = ['th', 'st', 'nd', 'rd'];

/** "1st", "12th", and "111st": only the three numbers themselves are exceptions. */
export const ordinal = (place: number): string =>
  `${place}${(place > 10 && place < 14 ? undefined : endings[place % 10]) ?? 'th'}`;
