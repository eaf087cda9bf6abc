const DAY = 86_400_000;

/** Days since 1 January 1970, a Thursday. */
const numberOf = (day: string): number => Date.parse(day) / DAY;

/** Writing a date is slow, and the same few are asked for all the time. */
const written = new Map<number, string>();

function dayAt(number: number): string {
  const day = written.get(number) ?? new Date(number * DAY).toISOString().slice(0, 10);
  written.set(number, day);
  return day;
}

/** The day so many days after (or, negative, before) a day "YYYY-MM-DD". */
export const shiftDay = (day: string, days: number): string => dayAt(numberOf(day) + days);

/** The same for a time "YYYY-MM-DD HH:mm:ss". */
export const shiftTime = (time: string, days: number): string => shiftDay(time.slice(0, 10), days) + time.slice(10);

const names = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const placeInWeek = (day: string): number => (numberOf(day) + 3) % 7;

/** "Mon" to "Sun". */
export const weekday = (day: string): string => names[placeInWeek(day)] ?? '';

export const isWeekend = (day: string): boolean => placeInWeek(day) > 4;

/** Counts the working days of all times, each with a number of its own. */
export const workdayNumber = (day: string): number => 5 * Math.floor((numberOf(day) + 3) / 7) + placeInWeek(day);

/** The Monday of the week that holds the day. */
export const weekStart = (day: string): string => shiftDay(day, -placeInWeek(day));
