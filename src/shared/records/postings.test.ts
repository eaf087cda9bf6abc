import * as database from './database';
import { sendOnce } from './orders';
import { held } from './testDatabase';
import { quiet, reopen, signedInForEach } from './testReopening';

jest.mock('./database', () => {
  const fake = jest.requireActual('./testDatabase');
  return { ...fake, createValue: jest.fn(fake.createValue), setValue: jest.fn(fake.setValue) };
});

const [create, write] = [jest.mocked(database.createValue), jest.mocked(database.setValue)];
const fake = jest.requireActual('./testDatabase');
const denied = async () => Promise.reject(new Error('permission_denied'));
/** Phones may add, but look at nothing and change nothing. */
const letterBox: typeof database.setValue = async (path, value) =>
  held.has(path) ? denied() : fake.setValue(path, value);

const send = () =>
  sendOnce({ kind: 'request', about: 'house', values: (key) => ({ [`users_update3/${key}`]: { type: 'house' } }) });

signedInForEach('a@x.com');
beforeEach(() => {
  held.clear();
  create.mockImplementation(denied);
  write.mockClear().mockImplementation(letterBox);
});

test('a request goes where phones may only add', async () => {
  expect(await send()).toBe('done');
  expect([...held.values()]).toEqual([{ type: 'house' }]);
});

test('what the rules refuse altogether is told', async () => {
  write.mockImplementation(denied);
  expect(await send()).toBe('refused');
});

test('one that had arrived before the app was closed is there once, and does not go for ever', async () => {
  write.mockImplementationOnce(async (path, value) => {
    await fake.setValue(path, value);
    return new Promise<never>(() => {});
  });
  void send();
  await quiet();
  await reopen();
  await reopen();
  expect([...held.values()]).toEqual([{ type: 'house' }]);
  expect(write).toHaveBeenCalledTimes(2);
});
