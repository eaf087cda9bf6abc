const DAY = 86_400_000;

/** The day so many days after (or, negative, before) a day "YYYY-MM-DD". */
export function shiftDay(day: string, days: number): string {
  return new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);
}

/** "Mon" to "Sun". */
export function weekday(day: string): string {
  return ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'][new Date(day).getUTCDay()] ?? '';
}

export const isWeekend = (day: string): boolean => ['Sat', 'Sun'].includes(weekday(day));

/** The Monday of the week that holds the day. */
export function weekStart(day: string): string {
  return shiftDay(day, -((new Date(day).getUTCDay() + 6) % 7));
}
