import { userDay } from '#/shared/time';
import { tenure, workday } from './tenure';

test.each([
  ['2021-03-05', '2024-03-04', '2 years, 11 months, 28 days ago'],
  ['2021-03-05', '2024-03-05', '3 years, 0 months, 0 days ago'],
  ['2023-01-31', '2023-03-01', '0 years, 1 months, 1 days ago'],
  ['2024-03-04', '2024-03-04', '0 years, 0 months, 0 days ago'],
  ['2024-04-01', '2024-03-04', '0 years, 0 months, 0 days ago'],
])('from %s to %s', (workdate, today, expected) => expect(tenure(workdate, today)).toBe(expected));

test('anniversaries start at midnight in the company’s time zone', () => {
  const evening = new Date('2024-03-04T18:00:00Z');
  expect(tenure('2021-03-05', userDay(7, evening))).toMatch('3 years, 0 months, 0 days');
  expect(tenure('2021-03-05', userDay(0, evening))).toMatch('2 years, 11 months, 28 days');
  expect(workday('2021-03-05')).toBe('March 5, 2021');
});
