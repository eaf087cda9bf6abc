import { signInAs } from '#/app/models/testUser';
import { personOf } from '#/shared/people/person';
import { addRecentPerson, recentEmails, removeRecentPerson } from './recent';
import { findPeople } from './SearchResult';

const person = (firstname: string, lastname: string, team = 'sales') =>
  personOf({ email: `${firstname}@x.com`, firstname, lastname, team });
const people = [
  person('bob', 'Annan'),
  person('Zed', 'Hannam', 'design'),
  person('Anna', 'Ek'),
  person('Me', 'Annson'),
];
const find = findPeople(people, 'Me@x.com', { sales: 'Sales North', design: 'Design' });
const names = (text: string) => find(text).map(({ firstname }) => firstname);

test.each([
  ['an', []],
  ['ann', ['Anna', 'Zed', 'bob']],
  ['anna ', ['Anna', 'Zed', 'bob']],
  ['anna ek', ['Anna']],
  ['NORTH', ['Anna', 'bob']],
  ['x.com', []],
])('"%s" finds %j', (text, found) => expect(names(text)).toEqual(found));

test('an opened person is listed once, until removed', () => {
  signInAs();
  addRecentPerson('b@x.com');
  addRecentPerson('b@x.com');
  addRecentPerson('c@x.com');
  expect(recentEmails()).toEqual(['b@x.com', 'c@x.com']);
  removeRecentPerson('b@x.com');
  expect(recentEmails()).toEqual(['c@x.com']);
});
