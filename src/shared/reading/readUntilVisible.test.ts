import { readUntilVisible } from './readUntilVisible';

test('reads further pages until one has a visible record', async () => {
  const all = Array.from({ length: 43 }, (_, index) => index);
  const read = async (from: number) => ({
    rows: all.slice(from, from + 30),
    next: from + 30 < 43 ? from + 30 : undefined,
  });
  const isVisible = (row: number) => row >= 40;
  expect(await readUntilVisible(await read(0), read, isVisible)).toEqual({ rows: [40, 41, 42], next: undefined });
  expect(await readUntilVisible(await read(0), read, () => false)).toEqual({ rows: [], next: undefined });
});
