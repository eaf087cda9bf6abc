import { readConfig } from '#/app/models/config';
import { signInAs } from '#/app/models/testUser';
import { held } from '#/shared/records/testDocuments';
import { keyOf } from '#/shared/running/boosters';
import { dayPath, type RunningDay, runnerPath } from '#/shared/running/records';
import { requestStandings } from '#/shared/running/writes';
import { addDays, deviceDay } from '#/shared/time';
import { joinRace } from './joinRace';
import { saveMeasuredDays } from './saveMeasuredDays';

jest.mock('#/shared/records/firestore', () => jest.requireActual('#/shared/records/testDocuments'));
jest.mock('#/shared/running/writes');

// At this time the date is the same here and in Bangkok, the colleagues' time zone.
jest.useFakeTimers({ now: new Date('2026-03-04T09:00:00Z'), advanceTimers: true });
const today = deviceDay();
const yesterday = addDays(today, -1);
const user = signInAs({ email: 'ann', house_id: '-LWPrOElCYViBd6j6qP-' });

const store = (date: string, fields: Partial<RunningDay>) =>
  held.set(dayPath('ann', date), { email: 'ann', company: 'x', date, ...fields });
const metresOn = (date: string) => held.get(dayPath('ann', date))?.distance;
const measure = (activityList: Record<string, number>) =>
  saveMeasuredDays(user, {
    activityList: Object.fromEntries(Object.entries(activityList).map(([date, distance]) => [date, { distance }])),
  });

beforeEach(() => {
  held.clear();
  held.set(runnerPath('ann'), { email: 'ann', company: 'x', first_date: '2020-01-01' });
});

test.each([
  ['a missing measurement changes nothing', 5000, {}, 5000],
  ['neither does a sample of 0', 5000, { [today]: 0 }, 5000],
  ['a correction counts', 5000, { [today]: 4000 }, 4000],
])('today: %s', async (_, stored, measured, distance) => {
  store(today, { distance: stored, distance_main: stored });
  await measure(measured);
  expect(metresOn(today)).toBe(distance);
});

test('the distance of a past day can only grow, and a new day gets the runner’s name and colour', async () => {
  store(yesterday, { distance: 5000, distance_main: 5000 });
  await measure({ [yesterday]: 4000, [today]: 1200 });
  expect(metresOn(yesterday)).toBe(5000);
  expect(held.get(dayPath('ann', today))).toMatchObject({ distance: 1200, name: 'A B', color: '#ffbf1f' });
  await measure({ [yesterday]: 6000 });
  expect(metresOn(yesterday)).toBe(6000);
  expect(requestStandings).toHaveBeenLastCalledWith('ann', 'x', [yesterday]);
});

test('boosters between two runners are applied again for both, and today’s distance is stored on the device', async () => {
  const swap = { booster_key: keyOf('Swap'), boost_act_email: 'cat' };
  store(today, { distance: 0, distance_main: 0, ...swap });
  const marked = { act_boost_key: keyOf('Swap'), act_email: 'ann', distance: 0, distance_main: 7000 };
  held.set(dayPath('cat', today), { email: 'cat', company: 'x', date: today, ...marked });
  held.set(runnerPath('cat'), { email: 'cat', company: 'x' });
  await measure({ [today]: 3000 });
  expect([metresOn(today), held.get(dayPath('cat', today))?.distance]).toEqual([7000, 3000]);
  expect(held.get(runnerPath('cat'))).toMatchObject({ act_boost_distance: -4000 });
  expect(readConfig('distanceToday')).toMatchObject({ distance: 7000, distance_want: 4000, valuestring: today });
});

test('joining again keeps today’s distance, and reads the last days again', async () => {
  store(today, { distance: 8000, distance_main: 8000 });
  await joinRace(user);
  expect(metresOn(today)).toBe(8000);
  expect(readConfig('healthStart')?.valuestring).toBe(addDays(today, -3));
});

test('a new runner starts today, and can pick up a booster from next Monday', async () => {
  held.clear();
  await joinRace(user, new Date(2026, 4, 3, 10));
  expect(held.get(runnerPath('ann'))).toMatchObject({
    first_date: '2026-05-03',
    first_status: true,
    distance: 0,
    pickup_booster_date: '2026-05-04',
  });
  expect(held.get(dayPath('ann', '2026-05-03'))).toMatchObject({ distance: 0 });
  expect(readConfig('healthStart')?.valuestring).toBe('2026-05-03');
});
