import { readUntilVisible } from './readUntilVisible';

test('forty records for others do not hide the three behind them', async () => {
  const all = Array.from({ length: 43 }, (_, place) => place);
  const read = async (from: number) => ({
    rows: all.slice(from, from + 30),
    next: from + 30 < 43 ? from + 30 : undefined,
  });
  const sees = (row: number) => row >= 40;
  expect(await readUntilVisible(await read(0), read, sees)).toEqual({ rows: [40, 41, 42], next: undefined });
  expect(await readUntilVisible(await read(0), read, () => false)).toEqual({ rows: [], next: undefined });
});
