import { getFormatName, shortName } from './names';
import { personOf } from './person';
import { type Search, searchAmong } from './search';

const person = (firstname: string | undefined, lastname: string, more: object = {}) =>
  personOf({ email: `${firstname}@demo.test`, firstname, lastname, ...more });

const people = [
  person('Ana', 'de Souza', { team: 'Design' }),
  person('Angus', 'McLeod', { team: 'Sales' }),
  person('Somchai', 'Jaidee', { name: 'สมชาย ใจดี', team: 'Sales' }),
  person(undefined, 'Bannan'),
  person('Jose\u0301', 'Ruiz'),
];
type Found = (typeof people)[number];

const none: string[] = [];
const all = ['Ana de Souza', 'Angus McLeod', 'Somchai Jaidee', 'Bannan', 'Jose\u0301 Ruiz'];
const beginning: Search<Found> = { begins: true };
const inTeams: Search<Found> = { letters: 3, alsoIn: ({ team }) => team };

test.each<[string, Search<Found> | undefined, string[]]>([
  ['a', undefined, none],
  ['a', { few: 'everybody' }, all],
  [' an ', undefined, ['Ana de Souza', 'Angus McLeod', 'Bannan']],
  ['ANA  DE S', undefined, ['Ana de Souza']],
  ['souza', undefined, ['Ana de Souza']],
  ['jos\u00e9', undefined, ['Jose\u0301 Ruiz']],
  ['jose', undefined, ['Jose\u0301 Ruiz']],
  ['ใจดี', undefined, ['Somchai Jaidee']],
  ['undefined', undefined, none],
  ['an', beginning, ['Ana de Souza', 'Angus McLeod']],
  ['souza', beginning, none],
  ['mcl', beginning, ['Angus McLeod']],
  ['สมชาย', beginning, ['Somchai Jaidee']],
  ['sa', inTeams, none],
  ['sal', inTeams, ['Angus McLeod', 'Somchai Jaidee']],
])('"%s" with %j finds %j', (text, search, found) => {
  expect(searchAmong(people, search)(text).map(({ title }) => title)).toEqual(found);
});

test.each([
  ['Nina Carter', 'Nina C', 'Nina C'],
  ['Nina  van der Carter ', 'Nina C', 'Nina van der C'],
  ['Xyz', 'Xyz', 'Xyz'],
  ['Nina 🌸Carter', 'Nina 🌸', 'Nina 🌸'],
  ['', '', ''],
])('"%s" is "%s" for short, or "%s"', (name, short, format) => {
  expect([shortName(name), getFormatName(name)]).toEqual([short, format]);
});
