import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

const DAY = 'YYYY-MM-DD';
const TIME = 'YYYY-MM-DD HH:mm:ss';
const BANGKOK = 7;

/** People without a time zone of their own are counted in Bangkok's. 0 is a value. */
export const zoneOf = (timezone: number | null | undefined) => timezone ?? BANGKOK;

const at = (now: Date, timezone: number | null | undefined) => dayjs.utc(now).add(zoneOf(timezone), 'hour');

/** The user's day: UTC plus the hours of the user's time zone. */
export const userDay = (timezone: number | null | undefined, now = new Date()) => at(now, timezone).format(DAY);
/** The stamp of records in the user's time. */
export const userTime = (timezone: number | null | undefined, now = new Date()) => at(now, timezone).format(TIME);
export const bangkokTime = (now = new Date()) => at(now, BANGKOK).format(TIME);

/** What the clocks furthest behind and furthest ahead show: all others stand between. */
export const earliestTime = (now = new Date()) => userTime(-12, now);
export const latestTime = (now = new Date()) => userTime(14, now);

/** The moment of a stamp in a user's time. */
export const momentOf = (stamp: string, timezone: number | null | undefined): Date =>
  dayjs.utc(stamp).subtract(zoneOf(timezone), 'hour').toDate();

type Moment = dayjs.Dayjs | Date | string;

/** The day and time of the phone's own clock, now or at another moment. */
export const deviceDay = (moment: Moment = new Date()) => dayjs(moment).format(DAY);
export const deviceTime = (moment: Moment = new Date()) => dayjs(moment).format(TIME);

/** The day so many days after another one, or before it. */
export const addDays = (day: string | Date, days: number) => dayjs(day).add(days, 'day').format(DAY);

/** 0 for Monday to 6 for Sunday. */
export const placeInWeek = (day: string | Date): number => (dayjs(day).day() + 6) % 7;

/** The Monday with which the week of a day began. */
export const mondayOf = (day: string | Date): string => addDays(day, -placeInWeek(day));

/** Whole days from a stamp, read in the phone's time zone, to now. */
export const daysSince = (stamp: string, now = new Date()) => dayjs(now).diff(dayjs(stamp, TIME), 'day');

/** For formats that one screen alone needs. */
export { dayjs };
