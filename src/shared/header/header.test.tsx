import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { UserRow } from '#/app/models';
import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser, setCoin } from '#/shared/actions';
import { levelBadge } from '#/shared/houses/levelBadge';
import { currentUser } from '#/shared/user';
import { setCloudLevel } from '#/shared/user/level';
import { balanceSize } from './BalancePill';
import { getPeriod } from './colours';
import { QuizHeader } from './QuizHeader';

jest.mock('#/app/router', () => ({ open: jest.fn() }));

function show(user: Partial<UserRow>, props: object = {}): void {
  signInAs({ firstname: 'Emma', lastname: 'Lindley', ...user });
  store.dispatch(initMyUser());
  render(
    <Provider store={store}>
      <QuizHeader {...props} />
    </Provider>,
  );
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  setCloudLevel(undefined);
});

test('the balance of the parent component counts until the stored one changes', () => {
  show({ coin: 45 }, { coin: 120 });
  expect(screen.getByLabelText(/^120 coins/)).toBeOnTheScreen();
  act(() => store.dispatch(setCoin(20)));
  expect(screen.getByLabelText(/^20 coins/)).toBeOnTheScreen();
});

test.each([
  ['on the home scene a new level is stored as seen', { type: 'end' }, 2],
  ['on other scenes a new level stays unseen', {}, 1],
])('%s', (_, props, star) => {
  show({ star: 1 }, props);
  act(() => setCloudLevel(2));
  act(() => jest.advanceTimersByTime(600));
  expect(currentUser()?.star).toBe(star);
});

test('long balances have a smaller font', () => {
  expect([9999, 12_345, 123_456, 1_234_567, 12_345_678, 10 ** 10].map(balanceSize)).toEqual([14, 13, 12, 11, 9, 9]);
});

test('the colour is lighter from 11:00 to 17:00', () => {
  const at = (time: string) => getPeriod(new Date(`2026-03-04T${time}`));
  expect(['10:59', '11:00', '16:59', '17:00'].map(at)).toEqual(['#6953d4', '#4c32cc', '#4c32cc', '#6953d4']);
});

test('an unknown level gets the first badge, and an unknown house the one without a house', () => {
  const leonos = '-LWPrOElCYViBd6j6qP-';
  expect(levelBadge(leonos, 7, true)).toBe(levelBadge(leonos, 0, true));
  expect(levelBadge('', 2, false)).not.toBe(levelBadge('', 0, false));
  expect(levelBadge('elsewhere', 2, true)).toBe(levelBadge('', 0, false));
});
