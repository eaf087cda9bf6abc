import { availabilityOf } from './availability';
import { remindersFrom } from './postponement';

const now = new Date('2026-03-31T09:00:00Z');
const reviews = [
  { email: 'last@demo.test', date: '2026-02-28' },
  { email: 'last@demo.test', date: '2026-03-01' },
  { email: 'long@demo.test', date: '2025-06-01' },
  { email: 'long@demo.test', date: '2025-12-31' },
  { email: 'month@demo.test', date: '2026-03-01' },
  { email: 'free@demo.test' },
];

test.each<[string, number | undefined, boolean, string]>([
  ['free', 1, true, 'Available'],
  ['full', 2, false, 'Not Available (fully booked)'],
  ['none', undefined, false, 'Not Available'],
  ['last', 0, false, 'Not Available (selected last month)'],
  ['long', 0, true, 'Received 3 months ago'],
  ['month', 0, true, 'Available'],
])('%s with %p requests this month: %p, %s', (name, feedback, available, note) => {
  const person = { email: `${name}@demo.test`, title: name, image: '', feedback };
  expect(availabilityOf(person, reviews, now)).toEqual({ available, note });
});

test.each([
  ['2026-04-10', ['2026-04-17', '2026-04-24', undefined]],
  ['2026-03-20', ['2026-03-27', undefined]],
  ['2026-04-25', [undefined]],
])('on %s the question can be postponed to %j', (today, dates) => {
  expect(remindersFrom(today).map(({ date }) => date)).toEqual(dates);
});
