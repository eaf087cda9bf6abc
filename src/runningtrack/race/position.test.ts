import { saveConfig } from '#/app/models/config';
import { signInAs } from '#/app/models/testUser';
import type { RankedRunner } from '#/shared/running/records';
import { addDays, deviceDay } from '#/shared/time';
import { readLocalDistance } from './localDistance';
import { positionIn, withUser } from './position';

const row = (email: string, rank: number, more: Partial<RankedRunner> = {}) =>
  ({ email, name: email, rank, distance: 1000, ...more }) as RankedRunner;

test('the rows next to a runner can include their own past self', () => {
  const list = [row('ann', 1, { pastself: true }), row('ann', 2), row('bob', 3)];
  const place = positionIn(list, 'ann');
  expect([place?.ahead?.pastself, place?.own.rank, place?.behind?.email]).toEqual([true, 2, 'bob']);
  expect(positionIn(list, 'cat')).toBeUndefined();
});

test('a user who is missing in today’s list is added at its end with the distance from the device, without a rank', () => {
  const ann = signInAs({ email: 'ann' });
  const others = [row('ann', 1, { pastself: true }), row('bob', 2)];
  saveConfig('distanceToday', { distance: 700, valuestring: deviceDay() });
  expect(withUser(others, ann, readLocalDistance())[2]).toMatchObject({ email: 'ann', rank: 3, distance: 700 });
  saveConfig('distanceToday', { distance: 700, valuestring: addDays(deviceDay(), -1) });
  expect(withUser(others, ann, readLocalDistance())[2]).toMatchObject({ email: 'ann', distance: 0 });
  expect(positionIn(withUser(others, ann, 700), 'ann', others)).toEqual({
    own: expect.objectContaining({ distance: 700 }),
  });
  const complete = [...others, row('ann', 3)];
  expect(withUser(complete, ann, 700)).toBe(complete);
});
