import { kilometres } from './format';

test.each([
  [1234, '1.2'],
  [-20, '0.0'],
  [undefined, '0.0'],
])('%p metres show as %s km', (metres, words) => expect(kilometres(metres)).toBe(words));
