import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { PullToRefresh } from './PullToRefresh';

test('only a pull makes the sign turn, and a refusal ends it too', () => {
  jest.useFakeTimers();
  const ask = jest.fn();
  const list = (refreshing: boolean) => <PullToRefresh refreshing={refreshing} onRefresh={ask} />;
  const { rerender } = render(list(true));
  const sign = () => screen.UNSAFE_getByType(RefreshControl).props;
  expect(sign().refreshing).toBe(false);
  rerender(list(false));
  act(() => void sign().onRefresh());
  rerender(list(true));
  expect([ask.mock.calls.length, sign().refreshing]).toEqual([1, true]);
  rerender(list(false));
  expect(sign().refreshing).toBe(false);
  act(() => void sign().onRefresh());
  act(() => jest.runAllTimers());
  expect(sign().refreshing).toBe(false);
});
