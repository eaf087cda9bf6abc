const DAY = 86_400_000;
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** Milliseconds from the start of a Monday. Missions run until Friday afternoon. */
const OPENS = 8 * HOUR;
const CLOSES = 4 * DAY + 17 * HOUR;
/** Milliseconds for which the bars of the houses race: half an hour longer than the mission. */
const RACE = CLOSES - OPENS + HOUR / 2;

/** Times are local, "YYYY-MM-DD HH:mm:ss", and are treated as UTC here. */
const momentOf = (time: string): number => Date.parse(`${time.replace(' ', 'T')}Z`);
const textOf = (moment: number): string => new Date(moment).toISOString().slice(0, 19).replace('T', ' ');

/** 1 January 1970 was a Thursday. */
const mondayOf = (moment: number): number => moment - ((moment + 3 * DAY) % (7 * DAY));

/** Returns when the mission of a week opens and closes. */
export function battleWeek(now: string): { opens: string; closes: string } {
  const monday = mondayOf(momentOf(now));
  return { opens: textOf(monday + OPENS), closes: textOf(monday + CLOSES) };
}

/** Returns when a mission that was opened at this time closes: the next Friday afternoon. */
export function closingOf(opened: string): string {
  const { closes } = battleWeek(opened);
  return opened < closes ? closes : battleWeek(textOf(momentOf(opened) + 7 * DAY)).closes;
}

/**
 * Returns when the running mission opened and closes. A mission that was created in an earlier week runs in the current
 * one.
 */
export function missionPeriod(written: string, now: string): { opens: string; closes: string } {
  const week = battleWeek(now);
  const closes = closingOf(written);
  return closes < week.opens && week.opens <= now ? week : { opens: written, closes };
}

/**
 * Returns the time until the mission closes, in whole minutes. `written` is when the mission was created, undefined if
 * none is running.
 */
export function countdown(now: string, written: string | undefined): string {
  const closes = written ? momentOf(missionPeriod(written, now).closes) : 0;
  const left = Math.max(0, closes - Math.floor(momentOf(now) / MINUTE) * MINUTE);
  const days = Math.floor(left / DAY);
  const hours = Math.floor((left % DAY) / HOUR);
  const minutes = Math.floor((left % HOUR) / MINUTE);
  return `${days} days : ${hours} hours : ${minutes} min`;
}

/** Returns how much of the week's race has passed, from 0 to 1. */
export function weekPart(now: string): number {
  const moment = momentOf(now);
  return Math.min(1, Math.max(0, (moment - mondayOf(moment) - OPENS) / RACE));
}
