import { getDataCheckIn, inUserTimezone } from './checkIns';

test.each([
  ['an hour ahead', 8, '10:30:00', 0],
  ['in Sydney, whose day began yesterday here', 11, '01:00:00', 0],
  ['west of here, after the last visit', -3, '00:30:00', 1],
])('a colleague %s is counted once', (_, timezone, time, news) => {
  const checkIns = { c1: { email: 'ann@x.com', date: `2026-03-04 ${time}`, timezone } };
  const checkIn = getDataCheckIn(inUserTimezone(7, checkIns), 'me@x.com', [], '100000');
  expect(checkIn.othersLength).toBe(news);
});
