import { act, render, renderHook, screen } from '@testing-library/react-native';
import { showToast, ToastHost, useToast } from './Toast';

test('a new toast replaces one that another component shows', () => {
  const [gift, copy] = [renderHook(() => useToast<string>()), renderHook(() => useToast<true>())];
  const shown = () => [gift.result.current[0], copy.result.current[0]];
  act(() => gift.result.current[1]('Ploy'));
  act(() => copy.result.current[1](true));
  expect(shown()).toEqual([undefined, true]);
  act(() => gift.result.current[1]('Emma'));
  act(() => gift.result.current[1]('Ploy'));
  expect(shown()).toEqual(['Ploy', undefined]);
});

test('`showToast` shows a toast outside of the component that calls it, for three seconds', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  act(() => showToast('Signed Up!'));
  expect(screen.getByText('Signed Up!')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryByText('Signed Up!')).toBeNull();
  jest.useRealTimers();
});
