import { type AnsweredDays, attendanceOf, isPerfectWeek, participationOf } from './answeredDays';

const days = (...list: string[]): AnsweredDays => Object.fromEntries(list.map((day) => [day, true]));
/** 2026-03-04 is a Wednesday. */
const today = '2026-03-04';

test.each([
  ['nobody answered', days(), 0],
  ['today is not answered yet', days('2026-03-03', '2026-03-02'), 2],
  ['a weekend in between', days('2026-03-04', '2026-03-03', '2026-03-02', '2026-02-27'), 4],
  ['an answered Sunday counts', days('2026-03-02', '2026-03-03', '2026-03-01', '2026-02-27'), 4],
  ['a missed Monday', days('2026-03-04', '2026-03-03', '2026-02-27'), 2],
  ['long ago', days('2026-01-05'), 0],
])('streak: %s', (_, answered, streak) => {
  expect(participationOf(answered, today).streak_count).toBe(streak);
});

test('a holiday neither breaks the streak nor counts, and is not needed for a perfect week', () => {
  const isHoliday = (day: string) => day === '2026-03-03' || (day >= '2026-02-02' && day < '2026-02-27');
  const answered = days('2026-03-04', '2026-03-02', '2026-02-27', '2026-01-30');
  expect(participationOf(answered, today, isHoliday).streak_count).toBe(4);
  expect(attendanceOf(answered, today, 30, isHoliday)).toEqual({ answered: 3, expected: 3 });
  const rest = { ...answered, '2026-03-05': true as const, '2026-03-06': true as const };
  expect([isPerfectWeek(rest, today, false), isPerfectWeek(rest, today, false, isHoliday)]).toEqual([false, true]);
  expect(isPerfectWeek(answered, '2026-02-11', false, isHoliday)).toBe(false);
});

test('counts the days of this week, of this month and of the last 30 days', () => {
  const answered = days(
    '2026-03-03',
    '2026-03-04',
    '2026-02-27',
    ...Array.from({ length: 9 }, (_, i) => `2026-02-1${i}`),
  );
  expect(participationOf(answered, today)).toMatchObject({
    streak_day: { Tue: 1, Wed: 1 },
    streak_count_month: 2,
  });
  expect(attendanceOf(answered, today, 30)).toEqual({ answered: 12, expected: 22 });
});

test('a perfect week ends on Friday, or on Sunday where weekends count', () => {
  const week = days('2026-03-02', '2026-03-03', '2026-03-04', '2026-03-05');
  expect(isPerfectWeek(week, '2026-03-05', false)).toBe(false);
  expect(isPerfectWeek({ ...week, '2026-03-06': true }, '2026-03-06', false)).toBe(true);
  expect(isPerfectWeek({ ...week, '2026-03-06': true }, '2026-03-06', true)).toBe(false);
});
