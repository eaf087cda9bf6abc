import { isDaytime, timeOfDay } from './timeOfDay';

test.each([
  ['03:59', 'night', false],
  ['04:00', 'morning', true],
  ['11:00', 'day', true],
  ['17:00', 'sunset', false],
  ['19:29', 'sunset', false],
  ['19:30', 'night', false],
])('at %s', (time, part, daytime) => {
  const now = new Date(`2026-03-04T${time}:00`);
  expect([timeOfDay(now), isDaytime(now)]).toEqual([part, daytime]);
});
