import { houses } from '#/shared/houses';
import {
  type AudienceOption,
  everyone,
  houseOptions,
  huddleColour,
  isChosen,
  isSelectable,
  removeOption,
  teamOptions,
  toggleOption,
} from './choice';

const keys = { corvus: '-LWPrZbcyHAVHIFUsWLd', delphinus: '-LWOr-XsbZM2digYl1QL', leonos: '-LWPrOElCYViBd6j6qP-' };

test.each([
  [keys.corvus, ['Corvus', 'Delphinus', 'Leonos']],
  [keys.delphinus, ['Delphinus', 'Corvus', 'Leonos']],
  [keys.leonos, ['Leonos', 'Corvus', 'Delphinus']],
  ['', ['Leonos', 'Corvus', 'Delphinus']],
])('a member of the house "%s" is offered %j', (house, titles) => {
  const options = houseOptions(house);
  expect(options.map(({ value }) => value)).toEqual(titles.map((title) => `House of ${title}`));
  expect(options.map(({ user }) => user)).toEqual([1, undefined, undefined]);
});

test("the user's own and linked teams come first, the others by name, capitals before small letters", () => {
  const names = { a: 'support', b: 'Own', c: 'Sales', d: 'Linked', e: 'Design' };
  expect(teamOptions(names, ['d', 'b']).map(({ value }) => value)).toEqual([
    'Own',
    'Linked',
    'Design',
    'Sales',
    'support',
  ]);
});

test('an audience is everyone, some houses or some teams', () => {
  const [design, sales] = teamOptions({ d: 'Design', s: 'Sales' }, []) as [AudienceOption, AudienceOption];
  const [house] = houseOptions('') as [AudienceOption];
  expect([isSelectable(everyone, house), isSelectable(everyone, design)]).toEqual([true, true]);
  const one = toggleOption(everyone, design);
  expect(one).toEqual([{ key: 'd', value: 'Design', team: true, opacity: 1, show: true, selected: true }]);
  const two = toggleOption(one, sales);
  expect([isSelectable(two, house), isSelectable(two, design), isChosen(two, sales)]).toEqual([false, true, true]);
  // A stored selection may contain a deleted team.
  expect(isSelectable(removeOption(two, design), house)).toBe(false);
  expect(toggleOption(removeOption(two, design), sales)).toEqual(everyone);
});

test('houses have a colour, teams have none', () => {
  for (const { house_id, colours } of houses) expect(huddleColour({ key: house_id, house: true })).toBe(colours.main);
  expect(huddleColour({ key: 'design', team: true })).toBeUndefined();
});
