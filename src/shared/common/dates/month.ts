import { addDays, dayjs, placeInWeek } from '#/shared/time';

/** The days of a month in weeks that start on Monday. Days of other months are undefined. */
export function weeksOf(month: string): (string | undefined)[][] {
  const first = dayjs(month).startOf('month');
  const before = placeInWeek(first.toDate());
  const days = first.daysInMonth();
  return Array.from({ length: Math.ceil((before + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      const index = week * 7 + weekday - before;
      return index >= 0 && index < days ? addDays(first.toDate(), index) : undefined;
    }),
  );
}

/** Days as "YYYY-MM-DD", which can be compared as strings. */
export interface Range {
  start?: string;
  end?: string;
}

/**
 * Returns the range after a tap on a day: the day ends a range that has only an earlier start, else it starts a new
 * one.
 */
export const tapped = ({ start, end }: Range, day: string): Range =>
  start && !end && day >= start ? { start, end: day } : { start: day };
