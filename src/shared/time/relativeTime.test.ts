import { userTime } from './index';
import { getFormatEN, getFormatTH, relativeDay } from './relativeTime';

/** A Thursday. The user is in the device's time zone. */
const now = new Date(2024, 2, 14, 15);
const home = -now.getTimezoneOffset() / 60;

test.each([
  ['2024-03-14 14:59:50', 'a few seconds ago', 'เมื่อสักครู่'],
  ['2024-03-14 14:58:50', 'a minute ago', '1 นาที'],
  ['2024-03-14 14:55:00', '5 minutes ago', '5 นาที'],
  ['2024-03-14 14:10:00', 'an hour ago', '1 ชม.'],
  ['2024-03-14 09:00:00', '6 hours ago', '6 ชม.'],
  ['2024-03-14 15:05:00', 'in 5 minutes', 'อีก 5 นาที'],
  ['2024-03-13 09:10:00', 'Yesterday at 09:10', 'เมื่อวาน เวลา 09:10 น.'],
  ['2024-03-15 09:10:00', 'Tomorrow at 09:10', 'พรุ่งนี้ เวลา 09:10 น.'],
  ['2024-03-11 09:30:00', 'Monday at 09:30', 'วัน จันทร์ 09:30 น.'],
  ['2024-03-07 09:30:00', '7 March 2024 at 09:30', '7 มีนาคม 2567 09:30 น.'],
])('%s reads "%s" and "%s"', (stamp, english, thai) => {
  expect(getFormatEN(stamp, home, now)).toBe(english);
  expect(getFormatTH(stamp, home, now)).toBe(thai);
});

test.each([
  ['2024-03-15 02:00:00', 'Today', 'วันนี้'],
  ['2024-03-14 00:10:00', 'Today', 'วันนี้'],
  ['2024-03-13 23:50:00', 'Yesterday', 'เมื่อวาน'],
  ['2024-03-11 09:30:00', 'Monday', 'วัน จันทร์'],
  ['2024-03-07 09:30:00', '7 March 2024', '7 มีนาคม 2567'],
])('the day alone of %s reads "%s" and "%s"', (stamp, english, thai) => {
  expect([false, true].map((inThai) => relativeDay(stamp, home, now, inThai))).toEqual([english, thai]);
});

test('some screens put a word before the time of older days', () => {
  const format = (stamp: string) => getFormatTH(stamp, home, now, 'เวลา');
  expect(format('2024-03-11 09:30:00')).toBe('วัน จันทร์ เวลา 09:30 น.');
  expect(format('2024-03-07 09:30:00')).toBe('7 มีนาคม 2567 เวลา 09:30 น.');
  expect(format('2024-03-13 09:30:00')).toBe('เมื่อวาน เวลา 09:30 น.');
});

test.each([0, -5, 12, undefined])('a local time at UTC offset %s is shown in the device’s time zone', (timezone) => {
  const stamp = userTime(timezone, new Date(now.getTime() - 5 * 60_000));
  expect(getFormatEN(stamp, timezone, now)).toBe('5 minutes ago');
});
