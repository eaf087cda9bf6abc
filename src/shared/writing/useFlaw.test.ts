import { act, renderHook } from '@testing-library/react-native';
import { useFlaw } from './useFlaw';
import { Writing } from './Writing';

test('a flaw is told until somebody writes on, in whatever way the text is kept', () => {
  const writing = new Writing({ question: '' }, () => undefined);
  const plain = renderHook(({ text }: { text: string }) => useFlaw<string>(text), { initialProps: { text: 'short' } });
  const scored = renderHook(() => useFlaw<string>(writing));
  act(() => {
    plain.result.current[1]('too short');
    scored.result.current[1]('too short');
  });
  expect([plain.result.current[0], scored.result.current[0]]).toEqual(['too short', 'too short']);
  plain.rerender({ text: 'shorter' });
  act(() => writing.write('no longer short'));
  expect([plain.result.current[0], scored.result.current[0]]).toEqual([undefined, undefined]);
});
