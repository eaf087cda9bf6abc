import { placeInWeek } from '#/shared/time';

/** Weekdays, as they are named in `streak_day` of the user's record. */
export const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export type Weekday = (typeof weekdays)[number];

export const weekdayOf = (day: string): Weekday => weekdays[placeInWeek(day)] ?? 'Mon';

/**
 * Whether the day is today or earlier this week. Always false on
 * weekends: then only today and the days of the streak have a ring.
 */
export const hasPassed = (weekday: Weekday, today: string): boolean =>
  placeInWeek(today) < 5 && weekdays.indexOf(weekday) <= placeInWeek(today);
