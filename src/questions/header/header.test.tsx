import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setCoin } from '#/shared/actions';
import { models, type UserRow } from '#/app/models';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { signOut } from '#/shared/user/signOut';
import { followChildren } from '#/shared/records/database';
import { readUser } from '#/shared/records/user';
import { balanceSize } from './BalancePill';
import { getPeriod } from './colours';
import { levelBadge } from './levelBadge';
import { QuizHeader } from './QuizHeader';

jest.mock('#/app/router', () => ({ open: jest.fn() }));
jest.mock('#/shared/user/signOut', () => ({ signOut: jest.fn() }));
jest.mock('#/shared/records/database', () => ({ followChildren: jest.fn() }));
jest.mock('#/shared/records/user', () => ({
  readUser: jest.fn(),
  userPath: (email: string) => `users/${email}`,
}));

const stop = jest.fn();
const cloud = () => jest.mocked(followChildren).mock.lastCall![1];

async function show(record: object | null, user: Partial<UserRow> = {}, props: object = {}): Promise<void> {
  signInAs({ firstname: 'Emma', lastname: 'Lindley', coin: 45, ...user });
  store.dispatch(setCoin(user.coin ?? 45));
  jest.mocked(readUser).mockResolvedValue(record && { email: 'a@x.com', ...record });
  jest.mocked(followChildren).mockReturnValue(stop);
  render(
    <Provider store={store}>
      <QuizHeader {...props} />
    </Provider>,
  );
  await act(async () => {});
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('follows the cloud record for as long as it shows, and removes its own listeners only', async () => {
  await show({ badge_count: '3' });
  expect(screen.getByText('3')).toBeOnTheScreen();
  act(() => {
    cloud().changed?.('coin', 50);
    cloud().changed?.('badge_count', 0);
    cloud().added?.('perfect_feedback', 1);
    cloud().changed?.('nickname', 'Em');
  });
  expect(screen.getByLabelText('50 coins, 0 gems')).toBeOnTheScreen();
  expect(screen.queryByText('3')).toBeNull();
  expect(models.user()).toMatchObject({ coin: 50, perfect_feedback: 1 });
  expect(stop).not.toHaveBeenCalled();
  screen.unmount();
  expect(stop).toHaveBeenCalledTimes(1);
});

test('only a missing address signs the user out', async () => {
  await show(null);
  cloud().removed?.('boss', 'x');
  expect(signOut).not.toHaveBeenCalled();
  cloud().removed?.('email', 'a@x.com');
  expect(signOut).toHaveBeenCalledTimes(1);
  screen.unmount();
  await show({ email: null });
  expect(signOut).toHaveBeenCalledTimes(2);
});

test('a balance that the host knows of counts until the stored one changes', async () => {
  await show(null, { coin: 45 }, { coin: 120 });
  expect(screen.getByLabelText(/^120 coins/)).toBeOnTheScreen();
  act(() => cloud().changed?.('coin', 20));
  expect(screen.getByLabelText(/^20 coins/)).toBeOnTheScreen();
});

test.each([
  ['at home a new level is kept once it has been seen', { type: 'end' }, 2],
  ['elsewhere it waits for home', {}, 1],
])('%s', async (_, props, star) => {
  await show({ engagement: { past30days: { progress: 80, progress_color: 'green', star: 2 } } }, { star: 1 }, props);
  act(() => jest.advanceTimersByTime(600));
  expect(models.user()).toMatchObject({ star, engagement_percent: 80, engagement_color: 'green' });
});

test('long balances are written smaller', () => {
  expect([9999, 12_345, 123_456, 1_234_567, 12_345_678, 10 ** 10].map(balanceSize)).toEqual([14, 13, 12, 11, 9, 9]);
});

test('the day turns lighter from eleven to five', () => {
  const at = (time: string) => getPeriod(new Date(`2026-03-04T${time}`));
  expect(['10:59', '11:00', '16:59', '17:00'].map(at)).toEqual(['#6953d4', '#4c32cc', '#4c32cc', '#6953d4']);
});

test('badges fall back to the first level, and an unknown house to none', () => {
  const leonos = '-LWPrOElCYViBd6j6qP-';
  expect(levelBadge(leonos, 7, true)).toBe(levelBadge(leonos, 0, true));
  expect(levelBadge('', 2, false)).not.toBe(levelBadge('', 0, false));
  expect(levelBadge('elsewhere', 2, true)).toBe(levelBadge('', 0, false));
});
