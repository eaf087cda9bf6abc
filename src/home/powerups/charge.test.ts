import { chargeTimeLeft } from './charge';
import { gemTile } from './gemTile';

const at = (time: string) => Date.parse(`2026-03-04T${time}Z`);

test.each([
  [{ days: 3, full: 7 }, 7, '08:40:30', '3 days 8 hours 19 min remaining'],
  [{ days: 6, full: 7 }, 7, '16:59:00', '0 hours 1 min remaining'],
  [{ days: 0, full: 14 }, 0, '00:00:00', '13 days 24 hours 0 min remaining'],
  [{ days: 5, full: 7 }, -3, '02:00:00', '1 days 1 hours 0 min remaining'],
  [{ days: 7, full: 7 }, 7, '16:00:00', '1 hours 0 min remaining'],
])('%j in the zone %i at %s', (charge, timezone, time, text) => {
  expect(chargeTimeLeft(charge, timezone, at(time))).toBe(text);
});

const now = new Date(2026, 2, 31, 12);
const reviewed = (got_gem_lastdate: string) => ({ got_gem_lastdate });
const report = (dates: object) => ({ email: 'a@demo.test', title: 'A', image: '', ...dates });

test.each([
  ['no one to review', [], {}, { charge: 0 }],
  ['one overdue among others', [reviewed('2026-03-30'), {}], {}, { status: 'overdue' }],
  ['a new colleague', [{ createdatetime: '2026-03-01 09:00' }], {}, { status: 'pending' }],
  [
    'a colleague reviewed long ago, though new',
    [{ ...reviewed('2025-12-01'), createdatetime: '2026-03-30' }],
    {},
    { status: 'overdue' },
  ],
  ['exactly one month ago', [reviewed('2026-02-28 12:00:00')], {}, { status: 'pending' }],
  [
    'half a day is rounded up',
    [reviewed('2026-02-14 12:00:00'), reviewed('2026-03-20')],
    { pending: 2 },
    { charge: 23 },
  ],
  ['long intervals', [reviewed('2026-01-01 12:00:00')], { pending: 3, overdue: 6 }, { charge: 30 }],
])('the tile of managers: %s', (_, reports, limits, tile) => {
  expect(gemTile(reports.map(report), { pending: 1, overdue: 2, ...limits }, now)).toMatchObject(tile);
});
