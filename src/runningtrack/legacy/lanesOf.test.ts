import type { RankedRunner } from '#/shared/running/records';
import { lanesOf } from './lanesOf';

const list = ['a', 'b', 'c', 'd', 'e', 'f', 'g'].map(
  (email, index) => ({ email, distance: 9000 - 1000 * index, rank: index + 1 }) as RankedRunner,
);
const shown = (chosen: string[]) =>
  lanesOf(list, chosen, 375).map(({ row, left }) => `${row.email} ${Math.round(left)}`);

test('the first three have fixed positions, and followed runners are behind them', () => {
  expect(shown(['d', 'e', 'g'])).toEqual(['a 310', 'b 260', 'c 210', 'd 120', 'e 66', 'g 13']);
  expect(shown(['a', 'd', 'e', 'g']).at(-1)).toBe('g 53');
  expect(shown([])).toHaveLength(3);
});
