import { dayjs } from '#/shared/time';
import { months } from '#/shared/time/months';

/** A date as the user typed it. The day may be missing, and the year may be in the Buddhist calendar. */
export interface TypedDate {
  day: string;
  month: string;
  year: string;
}

export interface WorkDate {
  /** Day of the month, "07". */
  date: string;
  /** "03" */
  month: string;
  year: string | number;
}

const BUDDHIST_YEARS_FROM = 2400;

/** Returns undefined if the date is incomplete or does not exist. */
export function workDateOf({ day, month, year }: TypedDate): WorkDate | undefined {
  const monthIndex = months.indexOf(month);
  if (monthIndex < 0 || !/^\d{4}$/.test(year) || !/^\d{0,2}$/.test(day)) return undefined;
  const typed = Number(year);
  const ownYear = typed >= BUDDHIST_YEARS_FROM ? typed - 543 : year;
  const date = (day || '1').padStart(2, '0');
  const lastDay = new Date(Date.UTC(Number(ownYear), monthIndex + 1, 0)).getUTCDate();
  if (Number(date) < 1 || Number(date) > lastDay) return undefined;
  return { date, month: String(monthIndex + 1).padStart(2, '0'), year: ownYear };
}

export const stampOf = ({ year, month, date }: WorkDate): string => `${year}-${month}-${date}`;

/** Whole days since `start`, by the clock of the device. */
export const daysWorked = (start: WorkDate, now = new Date()): number => dayjs(now).diff(dayjs(stampOf(start)), 'day');
