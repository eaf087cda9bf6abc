import { signInAs } from '#/app/models/testUser';
import { earn, learnBalance, spend } from './balances';
import { currentUser } from './index';

const coins = () => currentUser()?.coin;

test('what the cloud does not confirm shows for a moment only', () => {
  jest.useFakeTimers();
  signInAs({ coin: 10 });
  learnBalance('coin', 10);
  earn('coin', 3);
  expect(coins()).toBe(13);
  jest.advanceTimersByTime(20_000);
  expect(coins()).toBe(10);
  spend('coin', 4);
  learnBalance('coin', 6);
  jest.advanceTimersByTime(20_000);
  expect(coins()).toBe(6);
  jest.useRealTimers();
});
