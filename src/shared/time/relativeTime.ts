import 'dayjs/locale/th';
import buddhistEra from 'dayjs/plugin/buddhistEra';
import relativeTime from 'dayjs/plugin/relativeTime';
import { dayjs, zoneOf } from './index';

dayjs.extend(buddhistEra);
dayjs.extend(relativeTime);

type Time = ReturnType<typeof dayjs>;
type Zone = number | null | undefined;

/** Converts a stored local time of a user to the device's time zone. */
function onThisPhone(stamp: string, timezone: Zone, now: Date): Time {
  const zone = zoneOf(timezone);
  if (dayjs(now).utcOffset() === zone * 60) return dayjs(stamp);
  return dayjs.utc(stamp).subtract(zone, 'hour').local();
}

interface Patterns {
  yesterday: string;
  tomorrow: string;
  /** Less than seven days away. */
  near: string;
  other: string;
}

const english: Patterns = {
  yesterday: '[Yesterday at] HH:mm',
  tomorrow: '[Tomorrow at] HH:mm',
  near: 'dddd [at] HH:mm',
  other: 'D MMMM YYYY [at] HH:mm',
};

const thai = (beforeTime: string): Patterns => ({
  yesterday: '[เมื่อวาน เวลา] HH:mm [น.]',
  tomorrow: '[พรุ่งนี้ เวลา] HH:mm [น.]',
  near: `[วัน] dddd ${beforeTime}HH:mm [น.]`,
  other: `D MMMM BBBB ${beforeTime}HH:mm [น.]`,
});

function patternOf({ yesterday, tomorrow, near, other }: Patterns, days: number): string {
  if (days === -1) return yesterday;
  if (days === 1) return tomorrow;
  return Math.abs(days) < 7 ? near : other;
}

function thaiSpan(time: Time, now: Date): string {
  const seconds = Math.round(time.diff(now, 'second', true));
  const minutes = Math.round(Math.abs(seconds) / 60);
  if (Math.abs(seconds) < 45) return 'เมื่อสักครู่';
  const span = minutes < 45 ? `${minutes} นาที` : `${Math.round(minutes / 60)} ชม.`;
  return seconds > 0 ? `อีก ${span}` : span;
}

/** Returns the number of calendar days from today; negative in the past. */
const daysAhead = (time: Time, now: Date) => time.startOf('day').diff(dayjs(now).startOf('day'), 'day');

/** Formats when something happened in English: "5 minutes ago", "Yesterday at 09:10", "5 March 2024 at 09:30". */
export function getFormatEN(stamp: string, timezone: Zone, now = new Date()): string {
  const time = onThisPhone(stamp, timezone, now);
  const days = daysAhead(time, now);
  return days === 0 ? time.from(now) : time.format(patternOf(english, days));
}

/** The same in Thai: "5 นาที", "เมื่อวาน เวลา 09:10 น.", "5 มีนาคม 2567 09:30 น." */
export function getFormatTH(stamp: string, timezone: Zone, now = new Date(), beforeTime: '' | 'เวลา' = ''): string {
  const time = onThisPhone(stamp, timezone, now).locale('th');
  const days = daysAhead(time, now);
  if (days === 0) return thaiSpan(time, now);
  return time.format(patternOf(thai(beforeTime && `[${beforeTime}] `), days));
}

/** Formats only the date: "Today", "Yesterday", "Monday", "5 March 2024". */
export function relativeDay(stamp: string, timezone: Zone, now: Date, inThai: boolean): string {
  const time = onThisPhone(stamp, timezone, now).locale(inThai ? 'th' : 'en');
  const days = -daysAhead(time, now);
  if (days < 2) return (inThai ? ['วันนี้', 'เมื่อวาน'] : ['Today', 'Yesterday'])[Math.max(0, days)] ?? '';
  if (days < 7) return time.format(inThai ? '[วัน] dddd' : 'dddd');
  return time.format(inThai ? 'D MMMM BBBB' : 'D MMMM YYYY');
}

/** "March 2024", or "มีนาคม 2567". Takes any day of the month. */
export const monthInWords = (day: string, language: string): string =>
  language === 'th' ? dayjs(day).locale('th').format('MMMM BBBB') : dayjs(day).format('MMMM YYYY');

/** The short names of the weekdays, Monday first. */
export const weekdays = (language: string): string[] =>
  [1, 2, 3, 4, 5, 6, 0].map((day) =>
    dayjs()
      .locale(language === 'th' ? 'th' : 'en')
      .day(day)
      .format('dd'),
  );
