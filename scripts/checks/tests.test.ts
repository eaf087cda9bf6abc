import { verdict } from './tests';

const result = (passed: number, failed: number) => ({ passed, failed, skipped: 0, report: '' });

test.each([
  ['all tests passed', 0, result(3, 0), [3, 0]],
  ['some failed', 1, result(3, 2), [3, 2]],
  ['none ran', 0, result(0, 0), [0, 1]],
  ['all passed, but the program failed', 1, result(3, 0), [3, 1]],
  ['the program died before its report', 137, null, [0, 1]],
])('%s', (_, code, read, counts) => {
  const { passed, failed } = verdict(code, 'killed', read);
  expect([passed, failed]).toEqual(counts);
});
