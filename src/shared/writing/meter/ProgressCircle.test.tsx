import { act, render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ProgressCircle } from './ProgressCircle';

/** Degrees that each half is turned; 0 shows the whole half. */
function turns(ring: ReturnType<typeof render>): string[] {
  const found: string[] = [];
  const visit = (node: ReturnType<typeof ring.toJSON>): void => {
    if (!node || Array.isArray(node)) return;
    const { transform = [] } = StyleSheet.flatten(node.props.style) ?? {};
    for (const { rotate } of transform) if (rotate) found.push(rotate);
    for (const child of node.children ?? []) if (typeof child !== 'string') visit(child);
  };
  visit(ring.toJSON());
  return found;
}

test.each([
  [-0.2, ['-180deg', '180deg']],
  [0.25, ['-180deg', '90deg']],
  [0.5, ['-180deg', '0deg']],
  [0.75, ['-90deg', '0deg']],
  [1.3, ['0deg', '0deg']],
])('a share of %p', (value, expected) => {
  expect(turns(render(<ProgressCircle value={value} />))).toEqual(expected);
});

test('grows from nothing to its first value', () => {
  jest.useFakeTimers();
  const ended = jest.fn();
  const ring = render(
    <ProgressCircle value={0.5} animationMethod="timing" shouldAnimateFirstValue onChangeAnimationEnd={ended} />,
  );
  expect(turns(ring)).toEqual(['-180deg', '180deg']);
  act(() => {
    jest.advanceTimersByTime(500);
  });
  expect(ended).toHaveBeenCalledWith({ finished: true });
});
