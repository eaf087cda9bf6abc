import { daysWorked, stampOf, workDateOf } from './workDate';

const typed = (day: string, month: string, year: string) => ({ day, month, year });

test.each([
  ['7 March 2019', '2019-03-07'],
  [' March 2019', '2019-03-01'],
  ['29 February 2024', '2024-02-29'],
  ['31 December 2567', '2024-12-31'],
  ['1 January 2400', '1857-01-01'],
  ['1 January 2399', '2399-01-01'],
])('%s is %s', (text, stamp) => {
  const [day = '', month = '', year = ''] = text.split(' ');
  const start = workDateOf(typed(day, month, year));
  expect(start && stampOf(start)).toBe(stamp);
});

test.each([
  ['31', 'February', '2019'],
  ['29', 'February', '2566'],
  ['0', 'May', '2019'],
  ['ab', 'May', '2019'],
  ['123', 'May', '2019'],
  ['1', '', '2019'],
  ['1', 'May', '24'],
  ['1', 'May', '20a4'],
])('%s %s %s does not exist', (...parts) => {
  expect(workDateOf(typed(...parts))).toBeUndefined();
});

test('counts whole days from the start of the day', () => {
  const now = new Date(2024, 2, 2, 0, 30);
  const since = (day: string, month: string) => daysWorked(workDateOf(typed(day, month, '2024'))!, now);
  expect([since('2', 'March'), since('1', 'March'), since('28', 'February')]).toEqual([0, 1, 3]);
});
