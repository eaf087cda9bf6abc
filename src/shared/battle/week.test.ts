import { battleWeek, closingOf, countdown, weekPart } from './week';

// 2 March 2026 is a Monday.
test.each([
  ['2026-03-04 10:30:00', 2, 6, 30],
  ['2026-03-05 17:00:00', 1, 0, 0],
  ['2026-03-06 16:59:59', 0, 0, 1],
  ['2026-03-06 17:00:00', 0, 0, 0],
  ['2026-03-07 12:00:00', 0, 0, 0],
  ['2026-03-08 12:00:00', 0, 0, 0],
  ['2026-03-02 08:00:00', 4, 9, 0],
])('at %s the mission has %i days, %i hours and %i minutes left', (now, days, hours, minutes) => {
  expect(countdown(now, '2026-03-02 08:00:00')).toBe(`${days} days : ${hours} hours : ${minutes} min`);
});

test('no time is left without a mission, and one created at the weekend has the next week', () => {
  expect(countdown('2026-03-04 10:30:00', undefined)).toBe('0 days : 0 hours : 0 min');
  expect(countdown('2026-03-08 17:00:00', '2026-03-08 12:00:00')).toBe('5 days : 0 hours : 0 min');
});

test.each([
  ['2026-03-09 07:59:59', '0 days : 0 hours : 0 min'],
  ['2026-03-09 08:00:00', '4 days : 9 hours : 0 min'],
  ['2026-03-13 16:59:00', '0 days : 0 hours : 1 min'],
  ['2026-03-14 12:00:00', '0 days : 0 hours : 0 min'],
])('at %s a mission that was created on the Friday before has %s left', (now, left) =>
  expect(countdown(now, '2026-03-06 10:00:00')).toBe(left),
);

test('a mission runs from Monday morning to Friday afternoon', () => {
  expect(battleWeek('2026-03-08 23:59:59')).toEqual({ opens: '2026-03-02 08:00:00', closes: '2026-03-06 17:00:00' });
  expect(battleWeek('2026-03-09 00:00:00').opens).toBe('2026-03-09 08:00:00');
});

test.each([
  ['2026-03-02 07:00:00', 0],
  ['2026-03-02 08:00:00', 0],
  ['2026-03-04 12:45:00', 0.5],
  ['2026-03-06 17:30:00', 1],
  ['2026-03-08 12:00:00', 1],
])('at %s the race has come to %d of its way', (now, part) => expect(weekPart(now)).toBeCloseTo(part, 5));

test.each([
  ['2026-03-02 08:00:00', '2026-03-06 17:00:00'],
  ['2026-03-06 17:00:00', '2026-03-13 17:00:00'],
  ['2026-03-08 12:00:00', '2026-03-13 17:00:00'],
  ['2026-03-09 06:00:00', '2026-03-13 17:00:00'],
])('a mission of %s closes at %s', (opened, closes) => expect(closingOf(opened)).toBe(closes));
