const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** "YYYY-MM-DD HH:mm:ss" as a clock on the wall shows it, so many hours from UTC. */
export function timeAt(moment: Date, timezone: number): string {
  return new Date(moment.getTime() + timezone * HOUR).toISOString().slice(0, 19).replace('T', ' ');
}

export function dayAt(moment: Date, timezone: number): string {
  return timeAt(moment, timezone).slice(0, 10);
}

export function daysLater(moment: Date, days: number): Date {
  return new Date(moment.getTime() + days * DAY);
}

/** The day so many days after (or, negative, before) a day "YYYY-MM-DD". */
export function shiftDay(day: string, days: number): string {
  return daysLater(new Date(`${day}T00:00:00Z`), days)
    .toISOString()
    .slice(0, 10);
}

/** "Mon" to "Sun". */
export function weekday(day: string): string {
  return ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'][new Date(`${day}T00:00:00Z`).getUTCDay()] as string;
}

/** The Monday of the week that holds the day. */
export function weekStart(day: string): string {
  return shiftDay(day, -((new Date(`${day}T00:00:00Z`).getUTCDay() + 6) % 7));
}
