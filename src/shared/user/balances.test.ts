import { signInAs } from '#/app/models/testUser';
import { whenOnline } from '#/shared/device/connection';
import {
  clearBalances,
  earn,
  pauseBalanceUpdates,
  prepareBalanceChange,
  revertIfUnpaid,
  setServerBalance,
  spend,
} from './balances';
import { currentUser } from './index';

jest.mock('#/shared/device/connection', () => ({
  ...jest.requireActual('#/shared/device/connection'),
  whenOnline: jest.fn(async () => {}),
}));

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const coins = () => currentUser()?.coin;

beforeEach(() => {
  jest.useFakeTimers();
  clearBalances();
  signInAs({ coin: 10 });
  setServerBalance('coin', 10);
});
afterEach(() => jest.useRealTimers());

/** Returns the shown balance after each one that the server sends. */
const shownAfter = (...balances: number[]) =>
  balances.map((balance) => {
    setServerBalance('coin', balance);
    return coins();
  });

test('a price that the server does not charge is given back after 20 s', () => {
  spend('coin', 4);
  expect(coins()).toBe(6);
  jest.advanceTimersByTime(20_000);
  expect(coins()).toBe(10);
  spend('coin', 4);
  setServerBalance('coin', 6);
  jest.advanceTimersByTime(20_000);
  expect(coins()).toBe(6);
});

test('the server’s time to take a price begins when its request has arrived', async () => {
  let arrive = () => {};
  spend('coin', 4, new Promise<void>((resolve) => (arrive = resolve)));
  await jest.advanceTimersByTimeAsync(HOUR);
  expect(coins()).toBe(6);
  arrive();
  await jest.advanceTimersByTimeAsync(19_000);
  expect(coins()).toBe(6);
  await jest.advanceTimersByTimeAsync(1000);
  expect(coins()).toBe(10);
  spend('coin', 4, Promise.reject(new Error('refused')));
  await jest.advanceTimersByTimeAsync(0);
  expect(coins()).toBe(10);
});

test('earnings show until the server has paid them, also after a purchase and an award page', () => {
  earn('coin', 3);
  spend('coin', 4);
  expect(coins()).toBe(9);
  pauseBalanceUpdates()();
  jest.advanceTimersByTime(60_000);
  expect(coins()).toBe(13);
  expect(shownAfter(10, 13)).toEqual([13, 13]);
});

test.each([
  ['one by one', [12, 15, 11], [11, 11, 11]],
  ['all at once, after the price', [6, 11], [11, 11]],
  ['price and earnings together', [11], [11]],
  ['with another amount', [11, 14, 10], [11, 14, 10]],
])('two earnings and a purchase are settled %s', (_, balances, shown) => {
  earn('coin', 2);
  earn('coin', 3);
  spend('coin', 4);
  expect(shownAfter(...balances)).toEqual(shown);
});

test('an earning that the server does not pay is removed ten minutes after its request has arrived', async () => {
  const [first, second] = [earn('coin', 1), earn('coin', 1)];
  expect(shownAfter(11)).toEqual([12]);
  jest.advanceTimersByTime(HOUR);
  expect(coins()).toBe(12);
  // The connection is back.
  revertIfUnpaid(first);
  revertIfUnpaid(second);
  await jest.advanceTimersByTimeAsync(9 * MINUTE);
  expect(coins()).toBe(12);
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  expect(coins()).toBe(11);
});

test('an earning that was paid while offline stays until the new balance has arrived', async () => {
  let returns = () => {};
  jest.mocked(whenOnline).mockReturnValueOnce(new Promise((resolve) => (returns = resolve)));
  revertIfUnpaid(earn('coin', 3));
  await jest.advanceTimersByTimeAsync(HOUR);
  returns();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(coins()).toBe(13);
  expect(shownAfter(13)).toEqual([13]);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(coins()).toBe(13);
});

test('an earning is reverted once, and only for the user who earned it', () => {
  const [first, second] = [earn('coin', 1), earn('coin', 2)];
  first();
  first();
  expect(coins()).toBe(12);
  // Another tab has earned the same.
  setServerBalance('coin', 12);
  second();
  expect(coins()).toBe(12);
  const third = earn('coin', 1);
  clearBalances();
  signInAs({ email: 'b@x.com', coin: 5 });
  third();
  setServerBalance('coin', 5);
  expect(coins()).toBe(5);
});

test('an amount that the server has paid before the response arrives counts once', () => {
  const [late, early] = [prepareBalanceChange('coin'), prepareBalanceChange('coin')];
  early(3);
  expect(shownAfter(13)).toEqual([13]);
  late(3);
  expect(coins()).toBe(13);

  // The app was closed while the coins showed, and has received no balance since.
  clearBalances();
  prepareBalanceChange('coin')(3);
  expect(shownAfter(13)).toEqual([13]);
});
