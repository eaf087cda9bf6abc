import { remindersFrom } from './postponement';
import { findReviewers, getFormatName } from './reviewers';

const now = new Date('2026-03-31T03:00:00Z');
const people = [
  { email: 'me@demo.test', firstname: 'Anna', lastname: 'Own', feedback: 0 },
  { email: 'free@demo.test', firstname: 'Anna', lastname: 'Free', feedback: 1 },
  { email: 'full@demo.test', firstname: 'Anna', lastname: 'Full', feedback: 2 },
  { email: 'none@demo.test', firstname: 'Anna', lastname: 'None' },
  { email: 'last@demo.test', firstname: 'Anna', lastname: 'Last' },
  { email: 'long@demo.test', firstname: 'Anna', lastname: 'Long', feedback: 0 },
  { email: 'month@demo.test', firstname: 'Anna', lastname: 'Month', feedback: 0 },
  { email: 'bob@demo.test', lastname: 'Bannan', feedback: 0 },
];
const reviews = [
  { email: 'last@demo.test', date: '2026-02-28' },
  { email: 'last@demo.test', date: '2026-03-01' },
  { email: 'long@demo.test', date: '2025-06-01' },
  { email: 'long@demo.test', date: '2025-12-31' },
  { email: 'month@demo.test', date: '2026-03-01' },
  { email: 'free@demo.test' },
];
const find = (query: string, without = ['me@demo.test']) =>
  findReviewers(query, { people, reviews, without }, now).map(({ title, available, note }) => [title, available, note]);

test('tells which colleagues can be asked for feedback', () => {
  expect(find('ANN')).toEqual([
    ['Anna Free', true, 'Available'],
    ['Anna Full', false, 'Not Available (fully booked)'],
    ['Anna None', false, 'Not Available'],
    ['Anna Last', false, 'Not Available (selected last month)'],
    ['Anna Long', true, 'Received 3 months ago'],
    ['Anna Month', true, 'Available'],
    ['Bannan', true, 'Available'],
  ]);
});

test.each([
  ['one letter', 'a', 0],
  ['first and last name together', 'anna fr', 1],
  ['somebody chosen already', 'anna full', 0],
])('finds by name: %s', (_, query, count) => {
  expect(find(query, ['me@demo.test', 'full@demo.test'])).toHaveLength(count);
});

test.each([
  ['2026-04-10', ['2026-04-17', '2026-04-24', undefined]],
  ['2026-03-20', ['2026-03-27', undefined]],
  ['2026-04-25', [undefined]],
])('on %s the question can come again on %j', (today, dates) => {
  expect(remindersFrom(today).map(({ date }) => date)).toEqual(dates);
});

test('a short name keeps the initial of the last word', () => {
  expect(['Anna Maria Smith', 'Anna'].map(getFormatName)).toEqual(['Anna Maria S', 'A']);
});
