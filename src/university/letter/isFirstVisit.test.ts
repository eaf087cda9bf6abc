import { held, refused } from '#/shared/records/testDatabase';
import { isFirstVisit } from './isFirstVisit';

jest.mock('#/shared/records/realtimeDatabase', () => jest.requireActual('#/shared/records/testDatabase'));

const place = 'users/a@x||com/session_topic';

test('only the first visit counts as one', async () => {
  expect(await isFirstVisit('a@x.com')).toBe(true);
  expect(held.get('users/a@x||com')).toEqual({ session_topic: true });
  held.set(place, true as never);
  expect(await isFirstVisit('a@x.com')).toBe(false);
});

test('a failed read does not count as a first visit', async () => {
  held.clear();
  refused.add(place);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await isFirstVisit('a@x.com')).toBe(false);
  expect(held.size).toBe(0);
});
