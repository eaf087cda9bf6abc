import { render } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { EngagementProgressCircle } from './EngagementProgressCircle';

const start = jest.fn();
const timing = jest.spyOn(Animated, 'timing').mockReturnValue({ start } as unknown as Animated.CompositeAnimation);
const jump = jest.spyOn(Animated.Value.prototype, 'setValue');
const animations = () => timing.mock.calls.map(([, { toValue, duration }]) => [toValue, duration]);

beforeEach(() => jest.clearAllMocks());

test('animates to a new value with the animation props of the previous render', () => {
  const ended = jest.fn();
  const ring = { animationMethod: 'timing', shouldAnimateFirstValue: true, onChangeAnimationEnd: ended } as const;
  const { rerender } = render(<EngagementProgressCircle {...ring} value={0.2} _duration={0} />);
  rerender(<EngagementProgressCircle {...ring} value={0.5} _duration={200} />);
  rerender(<EngagementProgressCircle {...ring} value={0.7} _duration={200} />);
  expect(animations()).toEqual([
    [0.2, 0],
    [0.5, 0],
    [0.7, 200],
  ]);
  expect(start).toHaveBeenCalledWith(ended);
});

test('jumps without `animationMethod`, and leaves an `Animated.Value` to the caller', () => {
  const changed = jest.fn();
  const { rerender } = render(<EngagementProgressCircle value={0.2} onChange={changed} />);
  rerender(<EngagementProgressCircle value={0.5} onChange={changed} />);
  expect(jump).toHaveBeenLastCalledWith(0.5);
  rerender(<EngagementProgressCircle value={new Animated.Value(1)} onChange={changed} />);
  expect(jump).toHaveBeenCalledTimes(1);
  expect(changed).toHaveBeenCalledTimes(2);
  expect(timing).not.toHaveBeenCalled();
});
