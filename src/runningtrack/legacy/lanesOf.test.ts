import type { RankedRunner } from '#/shared/running/records';
import { lanesOf } from './lanesOf';

const list = ['a', 'b', 'c', 'd', 'e', 'f', 'g'].map(
  (email, place) => ({ email, distance: 9000 - 1000 * place, rank: place + 1 }) as RankedRunner,
);
const shown = (chosen: string[]) =>
  lanesOf(list, chosen, 375).map(({ line, left }) => `${line.email} ${Math.round(left)}`);

test('leaders stand on their places, and whom the user follows behind them', () => {
  expect(shown(['d', 'e', 'g'])).toEqual(['a 310', 'b 260', 'c 210', 'd 120', 'e 66', 'g 13']);
  expect(shown(['a', 'd', 'e', 'g']).at(-1)).toBe('g 53');
  expect(shown([])).toHaveLength(3);
});
