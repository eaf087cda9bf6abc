/** For people whose company does not ask. */
export const NO_BIRTHDAY = '2222-22';

const SHORT: readonly number[] = [4, 6, 9, 11];

/** How many days a month can have; months are counted from 1. */
export function daysIn(month: number): number {
  if (month === 2) return 29;
  return SHORT.includes(month) ? 30 : 31;
}

/** As the back end keeps it: 7 March is "03-7". */
export const birthdayOf = (month: number, day: number): string => `${String(month).padStart(2, '0')}-${day}`;
