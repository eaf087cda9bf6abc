import { placeInWeek } from '#/shared/time';

/** The days of a week by their keys in the records. */
export const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export type Weekday = (typeof weekdays)[number];

export const weekdayOf = (day: string): Weekday => weekdays[placeInWeek(day)] ?? 'Mon';

/** The days up to today, which pass whether or not they were answered. At the weekend the working week begins to be forgotten. */
export const hasPassed = (weekday: Weekday, today: string): boolean =>
  placeInWeek(today) < 5 && weekdays.indexOf(weekday) <= placeInWeek(today);
