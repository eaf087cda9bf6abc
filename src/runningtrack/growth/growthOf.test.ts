import { type Growth, growthOf, improvement } from './growthOf';

const day = (date: string, distance: number, pastself?: boolean) => ({ date, distance, pastself });
const days = [
  day('2026-02-01', 1),
  day('2026-02-28', 2),
  day('2026-03-01', 10),
  day('2026-03-30', 20),
  day('2026-03-31', 40, true),
];

test.each<[string, Growth]>([
  ['2026-03-01', { now: 30, before: 1 }],
  ['2026-03-31', { now: 30, before: 3 }],
])('on %s, last month is summed up to the same day', (today, growth) => expect(growthOf(days, today)).toEqual(growth));

test.each([
  [5000, 0, '5.0 km (+100%)'],
  [0, 0, '0.0 km (+0%)'],
  [8000, 10_000, '-2.0 km (-20%)'],
  [12_300, 10_000, '2.3 km (+23%)'],
  [10_500, 12_000, '-1.5 km (-12.5%)'],
])('%i m after %i m show as %s', (now, before, text) => expect(improvement({ now, before })).toBe(text));
