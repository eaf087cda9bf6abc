import { readConfig, saveConfig } from '#/app/models/config';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser } from '#/shared/actions';
import { userDay } from '#/shared/time';
import { clearBalances } from '#/shared/user/balances';
import { award, settleAward } from './award';

jest.useFakeTimers();

const shown = () => {
  const { coin, gem } = store.getState().scanQrcode.myUser ?? {};
  return [coin, gem];
};

beforeEach(() => {
  clearBalances();
  signInAs({ coin: 10, gem: 3 });
  store.dispatch(initMyUser());
  saveConfig('coinsToday', { valuestring: '2020-01-01', value: 7 });
});

test.each([
  ['a number', 'coins', 2, [12, 3], 2],
  ['numeric text, added as a number', 'coins', '2', [12, 3], 2],
  ['an empty text is 0', 'coins', '', [10, 3], 0],
])('coins: %s', (_, genus, points, balances, today) => {
  award({ genus }, points);
  expect(shown()).toEqual(balances);
  expect(readConfig('coinsToday')).toMatchObject({ valuestring: userDay(7), value: today });
});

test('the coins of a day add up', () => {
  award({ genus: 'coins' }, 1);
  award({ genus: 'coins' }, 3);
  expect(readConfig('coinsToday')?.value).toBe(4);
});

test('an award that was paid in another tab is reverted', () => {
  const question = { genus: 'coins', key: 'why' };
  award(question, 2);
  settleAward('why', false);
  expect([shown(), readConfig('coinsToday')?.value]).toEqual([[10, 3], 0]);
  award(question, 2);
  settleAward('why', true);
  settleAward('why', false);
  expect([shown(), readConfig('coinsToday')?.value]).toEqual([[12, 3], 2]);
});

test('an award that is never paid is reverted ten minutes after the server got the answer', async () => {
  award({ genus: 'coins', key: 'on its way' }, 1);
  award({ genus: 'coins', key: 'arrived' }, 2);
  award({ genus: 'coins' }, 4);
  settleAward('arrived', true);
  await jest.advanceTimersByTimeAsync(9 * 60_000);
  expect(shown()).toEqual([17, 3]);
  await jest.advanceTimersByTimeAsync(2 * 60_000);
  expect(shown()).toEqual([11, 3]);
});

test.each([[undefined], [null], [-1], ['many']])('%p earns nothing', (points) => {
  award({ genus: 'coins' }, 0);
  award({ genus: 'coins' }, points);
  expect(shown()).toEqual([10, 3]);
});

test('other awards are gems, which are not counted per day', () => {
  award({ genus: 'anything' }, 2);
  expect(shown()).toEqual([10, 5]);
  expect(readConfig('coinsToday')?.value).toBe(7);
});
