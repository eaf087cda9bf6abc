import { held, refused } from '#/shared/records/testDatabase';
import { isFirstVisit } from './isFirstVisit';

jest.mock('#/shared/records/realtimeDatabase', () => jest.requireActual('#/shared/records/testDatabase'));

const place = 'users/a@x||com/session_topic';

test('only somebody who enters for the first time is a newcomer', async () => {
  expect(await isFirstVisit('a@x.com')).toBe(true);
  expect(held.get('users/a@x||com')).toEqual({ session_topic: true });
  held.set(place, true as never);
  expect(await isFirstVisit('a@x.com')).toBe(false);
});

test('nobody is taken for a newcomer because the answer is missing', async () => {
  held.clear();
  refused.add(place);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await isFirstVisit('a@x.com')).toBe(false);
  expect(held.size).toBe(0);
});
