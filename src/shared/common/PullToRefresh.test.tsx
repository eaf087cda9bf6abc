import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { PullToRefresh } from './PullToRefresh';

test('the spinner shows only after a pull, and also stops if nothing is refreshed', () => {
  jest.useFakeTimers();
  const onRefresh = jest.fn();
  const list = (refreshing: boolean) => <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />;
  const { rerender } = render(list(true));
  const spinner = () => screen.UNSAFE_getByType(RefreshControl).props;
  expect(spinner().refreshing).toBe(false);
  rerender(list(false));
  act(() => void spinner().onRefresh());
  rerender(list(true));
  expect([onRefresh.mock.calls.length, spinner().refreshing]).toEqual([1, true]);
  rerender(list(false));
  expect(spinner().refreshing).toBe(false);
  act(() => void spinner().onRefresh());
  act(() => jest.runAllTimers());
  expect(spinner().refreshing).toBe(false);
});
