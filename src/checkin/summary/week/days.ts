import { addDays, dayjs } from '#/shared/time';

/** The days of a week by their keys in the records. */
export const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export type Weekday = (typeof weekdays)[number];

/** 0 for Monday to 6 for Sunday. */
const placeOf = (day: string | Date): number => (dayjs(day).day() + 6) % 7;

export const weekdayOf = (day: string): Weekday => weekdays[placeOf(day)] ?? 'Mon';

/** The Monday of the phone's week. */
export const mondayOf = (now: Date): string => addDays(now, -placeOf(now));

/** The days up to today, which pass whether or not they were answered. At the weekend the working week begins to be forgotten. */
export const hasPassed = (weekday: Weekday, today: string): boolean =>
  placeOf(today) < 5 && weekdays.indexOf(weekday) <= placeOf(today);
