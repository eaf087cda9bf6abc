import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

const DAY = 'YYYY-MM-DD';
const TIME = 'YYYY-MM-DD HH:mm:ss';
const BANGKOK = 7;

/** Returns a user's UTC offset in hours, or Bangkok's if it is missing. 0 is a valid offset. */
export const zoneOf = (timezone: number | null | undefined) => timezone ?? BANGKOK;

const at = (now: Date, timezone: number | null | undefined) => dayjs.utc(now).add(zoneOf(timezone), 'hour');

/** Returns the user's date ("YYYY-MM-DD") by their UTC offset in hours. */
export const userDay = (timezone: number | null | undefined, now = new Date()) => at(now, timezone).format(DAY);
/** Returns the user's local time as records store it, "YYYY-MM-DD HH:mm:ss". */
export const userTime = (timezone: number | null | undefined, now = new Date()) => at(now, timezone).format(TIME);
export const bangkokTime = (now = new Date()) => at(now, BANGKOK).format(TIME);

/** The local times in the first and the last time zone. All others lie between them. */
export const earliestTime = (now = new Date()) => userTime(-12, now);
export const latestTime = (now = new Date()) => userTime(14, now);

/** Converts a stored local time to a date, by the UTC offset of its user. */
export const momentOf = (stamp: string, timezone: number | null | undefined): Date =>
  dayjs.utc(stamp).subtract(zoneOf(timezone), 'hour').toDate();

type Moment = dayjs.Dayjs | Date | string;

/** The date and time on the device's clock, now or at another moment. */
export const deviceDay = (moment: Moment = new Date()) => dayjs(moment).format(DAY);
export const deviceTime = (moment: Moment = new Date()) => dayjs(moment).format(TIME);

/** Adds days to a date. A negative number subtracts them. */
export const addDays = (day: string | Date, days: number) => dayjs(day).add(days, 'day').format(DAY);

/** 0 for Monday to 6 for Sunday. */
export const placeInWeek = (day: string | Date): number => (dayjs(day).day() + 6) % 7;

/** Returns the Monday of a date's week. */
export const mondayOf = (day: string | Date): string => addDays(day, -placeInWeek(day));

/** Returns the whole days since a local time of the device. */
export const daysSince = (stamp: string, now = new Date()) => dayjs(now).diff(dayjs(stamp, TIME), 'day');

/** For formats that only one screen needs. */
export { dayjs };
