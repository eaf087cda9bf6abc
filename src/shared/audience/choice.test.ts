import { houses } from '#/shared/houses';
import {
  everyone,
  houseOptions,
  huddleColour,
  isChosen,
  isOpen,
  type Option,
  teamOptions,
  toggled,
  without,
} from './choice';

const keys = { corvus: '-LWPrZbcyHAVHIFUsWLd', delphinus: '-LWOr-XsbZM2digYl1QL', leonos: '-LWPrOElCYViBd6j6qP-' };

test.each([
  [keys.corvus, ['Corvus', 'Delphinus', 'Leonos']],
  [keys.delphinus, ['Delphinus', 'Corvus', 'Leonos']],
  [keys.leonos, ['Leonos', 'Corvus', 'Delphinus']],
  ['', ['Leonos', 'Corvus', 'Delphinus']],
])('somebody of the house "%s" is offered %j', (house, titles) => {
  const options = houseOptions(house);
  expect(options.map(({ value }) => value)).toEqual(titles.map((title) => `House of ${title}`));
  expect(options.map(({ user }) => user)).toEqual([1, undefined, undefined]);
});

test('the own and the linked teams come first, the others by name, capitals before small letters', () => {
  const names = { a: 'support', b: 'Own', c: 'Sales', d: 'Linked', e: 'Design' };
  expect(teamOptions(names, ['d', 'b']).map(({ value }) => value)).toEqual([
    'Own',
    'Linked',
    'Design',
    'Sales',
    'support',
  ]);
});

test('something is for everyone, for houses or for teams', () => {
  const [design, sales] = teamOptions({ d: 'Design', s: 'Sales' }, []) as [Option, Option];
  const [house] = houseOptions('') as [Option];
  expect([isOpen(everyone, house), isOpen(everyone, design)]).toEqual([true, true]);
  const one = toggled(everyone, design);
  expect(one).toEqual([{ key: 'd', value: 'Design', team: true, opacity: 1, show: true, selected: true }]);
  const two = toggled(one, sales);
  expect([isOpen(two, house), isOpen(two, design), isChosen(two, sales)]).toEqual([false, true, true]);
  // A stored choice may name a team that is gone.
  expect(isOpen(without(two, design), house)).toBe(false);
  expect(toggled(without(two, design), sales)).toEqual(everyone);
});

test('houses have their colours, teams have none', () => {
  for (const { house_id, colours } of houses) expect(huddleColour({ key: house_id, house: true })).toBe(colours.main);
  expect(huddleColour({ key: 'design', team: true })).toBeUndefined();
});
