/** Birthday of users whose company does not ask for it. */
export const NO_BIRTHDAY = '2222-22';

const SHORT: readonly number[] = [4, 6, 9, 11];

/** Returns the largest number of days in a month. Months are counted from 1. */
export function daysIn(month: number): number {
  if (month === 2) return 29;
  return SHORT.includes(month) ? 30 : 31;
}

/** Returns a birthday as the back end stores it: 7 March is "03-7". */
export const birthdayOf = (month: number, day: number): string => `${String(month).padStart(2, '0')}-${day}`;
