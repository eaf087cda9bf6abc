import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { advanceTimers } from '#/shared/testClock';
import { HoldToConfirm } from './HoldToConfirm';

// The mocked native driver ends each animation at once, so the test uses the JS driver with fake timers.
const { timing } = Animated;

const onConfirm = jest.fn();
const onGiveUp = jest.fn();
const bar = () => screen.getByRole('button', { name: 'HOLD TO CONFIRM' });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest
    .spyOn(Animated, 'timing')
    .mockImplementation((value, config) => timing(value, { ...config, useNativeDriver: false }));
  render(<HoldToConfirm onConfirm={onConfirm} onGiveUp={onGiveUp} />);
});
afterEach(() => jest.useRealTimers());

test.each([0, 150, 1000])('two quick taps confirm nothing, even if their clicks come %i ms late', async (late) => {
  for (let taps = 0; taps < 2; taps++) {
    fireEvent(bar(), 'pressIn');
    await advanceTimers(60);
    fireEvent(bar(), 'pressOut');
    setTimeout(() => fireEvent.press(bar()), late);
    await advanceTimers(70);
  }
  await advanceTimers(3000);
  expect([onConfirm.mock.calls.length, onGiveUp.mock.calls.length]).toEqual([0, 1]);
});

test("a screen reader's click starts the hold, and its next click ends it", async () => {
  fireEvent.press(bar());
  await advanceTimers(1000);
  fireEvent.press(bar());
  await advanceTimers(500);
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.press(bar());
  await advanceTimers(2100);
  expect(onConfirm).toHaveBeenCalledTimes(1);
});
