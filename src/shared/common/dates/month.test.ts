import { tapped, weeksOf } from './month';

test.each([
  ['2024-02-14', 5, [undefined, undefined, undefined, '2024-02-01', '2024-02-02', '2024-02-03', '2024-02-04']],
  ['2027-02-01', 4, ['2027-02-01', '2027-02-02', '2027-02-03', '2027-02-04', '2027-02-05', '2027-02-06', '2027-02-07']],
  ['2026-03-31', 6, [undefined, undefined, undefined, undefined, undefined, undefined, '2026-03-01']],
])('the month of %s has %i weeks that start on Monday', (day, count, first) => {
  const weeks = weeksOf(day);
  expect(weeks).toHaveLength(count);
  expect(weeks[0]).toEqual(first);
});

test.each([
  ['the first tap starts a range', {}, { start: '2024-03-05' }],
  ['a later day ends it', { start: '2024-03-01' }, { start: '2024-03-01', end: '2024-03-05' }],
  ['the same day makes a range of one', { start: '2024-03-05' }, { start: '2024-03-05', end: '2024-03-05' }],
  ['an earlier day starts a new range', { start: '2024-03-09' }, { start: '2024-03-05' }],
  [
    'a tap after a complete range starts a new one',
    { start: '2024-03-01', end: '2024-03-09' },
    { start: '2024-03-05' },
  ],
])('%s', (_, before, after) => expect(tapped(before, '2024-03-05')).toEqual(after));
