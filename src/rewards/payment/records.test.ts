import { signInAs } from '#/app/models/testUser';
import * as database from '#/shared/records/database';
import { held } from '#/shared/records/testDatabase';
import { quiet, reopen } from '#/shared/records/testReopening';
import { requestOldReward } from './records';

jest.mock('#/shared/records/database', () => {
  const fake = jest.requireActual('#/shared/records/testDatabase');
  return { ...fake, createValue: jest.fn(fake.createValue) };
});

test('a reward of the older screen is asked for once, though the app closed before the answer', async () => {
  signInAs();
  const create = jest.mocked(database.createValue);
  create.mockImplementationOnce(async (path, value) => {
    await jest.requireActual('#/shared/records/testDatabase').createValue(path, value);
    return new Promise<never>(() => {});
  });
  const order = { user: 'a@x.com', reward: 'tea', type: 'coin', qty: 1 };
  void requestOldReward({ ...order, updated: '2026-03-04 12:00' });
  await quiet();
  await reopen();
  expect(create).toHaveBeenCalledTimes(2);
  expect([...held.values()]).toEqual([{ ...order, updated: '2026-03-04 12:00' }]);
});
