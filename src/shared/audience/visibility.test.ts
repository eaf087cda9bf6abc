import { type Huddle, maySee, type Viewer } from './visibility';

const viewer: Viewer = { email: 'me@x.com', house: 'corvus', teams: ['design', 'linked'], huddles: true };
const house = (key: string): Huddle => ({ key, house: true });
const team = (key: string): Huddle => ({ key, team: true });

test.each<[string, Huddle[] | '' | undefined, Partial<Viewer>, boolean]>([
  ['for everyone', undefined, {}, true],
  ["for everyone, in a company that doesn't share with houses and teams", undefined, { huddles: false }, true],
  ['with an empty string as audience', '', { huddles: false }, true],
  ["for the user's house and another one", [house('leonos'), house('corvus')], {}, true],
  ['for another house', [house('leonos')], {}, false],
  ['for a house, seen by a user without one', [house('')], { house: '' }, false],
  ["for the user's team", [team('design')], {}, true],
  ['for a linked team', [team('linked')], {}, true],
  ['for another team', [team('sales')], {}, false],
  ["for a team with the key of the user's house", [team('corvus')], {}, false],
  [
    "for the user's team, in a company that doesn't share with houses and teams",
    [team('design')],
    { huddles: false },
    false,
  ],
  ['for an empty list', [], {}, false],
])('a post %s', (_, huddles, change, seen) => {
  expect(maySee({ ...viewer, ...change }, huddles, 'writer@x.com')).toBe(seen);
});

test('the author sees their own post, unless the company has stopped sharing with houses and teams', () => {
  for (const huddles of [[team('sales')], []]) {
    expect(maySee(viewer, huddles, 'me@x.com')).toBe(true);
    expect(maySee({ ...viewer, huddles: false }, huddles, 'me@x.com')).toBe(false);
  }
});
