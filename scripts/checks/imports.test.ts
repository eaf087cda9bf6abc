import { findCircle } from './imports';

const imports = (list: Record<string, string[]>) => new Map(Object.entries(list));

test('a circle is found wherever it lies, and only a circle', () => {
  expect(findCircle(imports({ a: ['b', 'c'], b: ['d'], c: ['d'], d: [] }))).toEqual([]);
  expect(findCircle(imports({ a: ['b'], b: ['c'], c: ['d'], d: ['b'] }))).toEqual(['b', 'c', 'd', 'b']);
});
