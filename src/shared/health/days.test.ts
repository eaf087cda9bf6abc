import { androidDays, appleDays, daysBetween, nights, type Stretch } from './days';

const [BANGKOK, NEW_YORK, UTC] = [7 * 60, -4 * 60, 0];

test.each([
  ['2023-05-01T16:59:59.999Z', BANGKOK, '2023-05-01', '2023-05-01 23:59:59'],
  ['2023-05-01T23:00:00.000Z', BANGKOK, '2023-05-02', '2023-05-02 06:00:00'],
  ['2023-05-02T03:59:59.999Z', NEW_YORK, '2023-05-01', '2023-05-01 23:59:59'],
  ['2023-05-01T17:00:00.000Z', BANGKOK, '2023-05-01', '2023-05-02 00:00:00'],
])('a distance that ended at %s, %i minutes from UTC, counts for %s', (endDate, zone, day, time) => {
  const sample = { startDate: endDate, endDate, distance: 900 };
  const { activityList, activityListTime } = androidDays([sample], zone);
  expect(activityList).toEqual({ [day]: { distance: 900 } });
  expect(activityListTime).toEqual({ [day]: { [time]: 900 } });
});

test('samples of one day are added, and one without a distance creates its day', () => {
  const sample = (endDate: string, distance?: number) => ({ startDate: endDate, endDate, distance });
  const samples = [sample('2023-05-01T09:00Z', 100), sample('2023-05-01T10:00Z', 200), sample('2023-05-02T10:00Z')];
  const { activityList } = androidDays(samples, UTC);
  expect(activityList).toEqual({ '2023-05-01': { distance: 300 }, '2023-05-02': { distance: 0 } });
});

const stretch = (end: string, quantity: number, more: Partial<Stretch> = {}): Stretch => ({
  start: end,
  end,
  quantity,
  sourceId: 'com.apple.health.1B2C',
  tracked: true,
  ...more,
});

test('distances from other apps and manual entries do not change the result', () => {
  const day = { startDate: '2023-05-01T00:00Z', value: 1000 };
  const typed = stretch('2023-05-01T08:00Z', 600, { tracked: false });
  const otherApp = stretch('2023-05-01T09:00Z', 900, { sourceId: 'com.other.run' });
  const measured = stretch('2023-05-01T10:00Z', 250);
  const later = stretch('2023-05-03T10:00Z', 5, { tracked: false });
  const days = appleDays([day], [typed, otherApp, measured, later], UTC);
  expect(days.activityList['2023-05-01']).toEqual({ distance: 1000 });
  expect(days.activityListTime['2023-05-01']).toEqual({ '2023-05-01 10:00:00': 250 });
  expect(days.activityList).not.toHaveProperty('2023-05-03');
  expect(days.activityListAll['2023-05-03']).toHaveLength(1);
});

test('the parts of a night are one sleep, a nap is another', () => {
  const sleep = (from: string, to: string) => ({
    startDate: new Date(`2023-05-${from}:00`),
    endDate: new Date(`2023-05-${to}:00`),
  });
  const pieces = [
    sleep('02T01:00', '02T03:00'),
    sleep('01T23:00', '02T06:30'),
    sleep('02T07:00', '02T07:30'),
    sleep('02T14:00', '02T14:20'),
  ];
  expect(nights(pieces)).toEqual([
    { ...sleep('01T23:00', '02T07:30'), minutes: 480 },
    { ...sleep('02T14:00', '02T14:20'), minutes: 20 },
  ]);
});

test('the last 24 hours are split into two days', () => {
  const [from, midnight, to] = [new Date(2023, 4, 1, 15), new Date(2023, 4, 2), new Date(2023, 4, 2, 15)];
  expect(daysBetween(from, to)).toEqual([
    [from, midnight],
    [midnight, to],
  ]);
});
