import { addDays, dayjs, placeInWeek } from '#/shared/time';

/** The days of a month in weeks from Monday on; what lies outside the month is empty. */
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

/** Days as "YYYY-MM-DD", which sort by themselves. */
export interface Range {
  start?: string;
  end?: string;
}

/** What a tap on a day makes of a range: its end, once it has a start that is not later; else a new start. */
export const tapped = ({ start, end }: Range, day: string): Range =>
  start && !end && day >= start ? { start, end: day } : { start: day };
