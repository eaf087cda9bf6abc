const DAY = 86_400_000;

/** Days since 1 January 1970, which was a Thursday. */
export const dayNumber = (day: string): number => Date.parse(day) / DAY;

/** A cache: formatting dates is slow, and the same few are needed again and again. */
const formatted = new Map<number, string>();

function dayAt(number: number): string {
  const day = formatted.get(number) ?? new Date(number * DAY).toISOString().slice(0, 10);
  formatted.set(number, day);
  return day;
}

/** Adds days to a day "YYYY-MM-DD". `days` can be negative. */
export const shiftDay = (day: string, days: number): string => dayAt(dayNumber(day) + days);

/** Adds days to a time "YYYY-MM-DD HH:mm:ss". */
export const shiftTime = (time: string, days: number): string => shiftDay(time.slice(0, 10), days) + time.slice(10);

const names = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const placeInWeek = (day: string): number => (dayNumber(day) + 3) % 7;

/** "Mon" to "Sun". */
export const weekday = (day: string): string => names[placeInWeek(day)] ?? '';

export const isWeekend = (day: string): boolean => placeInWeek(day) > 4;

/** Number of working days since 1970, different for each working day. */
export const workdayNumber = (day: string): number => 5 * Math.floor((dayNumber(day) + 3) / 7) + placeInWeek(day);

/** The Monday of the day's week. */
export const weekStart = (day: string): string => shiftDay(day, -placeInWeek(day));
