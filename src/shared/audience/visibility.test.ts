import { type Huddle, maySee, type Viewer } from './visibility';

const viewer: Viewer = { email: 'me@x.com', house: 'corvus', teams: ['design', 'linked'], huddles: true };
const house = (key: string): Huddle => ({ key, house: true });
const team = (key: string): Huddle => ({ key, team: true });

test.each<[string, Huddle[] | '' | undefined, Partial<Viewer>, boolean]>([
  ['for everybody', undefined, {}, true],
  ['for everybody, where nothing is shared with some', undefined, { huddles: false }, true],
  ['with an empty text for its audience', '', { huddles: false }, true],
  ['for the own house, among others', [house('leonos'), house('corvus')], {}, true],
  ['for another house', [house('leonos')], {}, false],
  ['for a house, seen by somebody without one', [house('')], { house: '' }, false],
  ['for the own team', [team('design')], {}, true],
  ['for a linked team', [team('linked')], {}, true],
  ['for another team', [team('sales')], {}, false],
  ['for a team whose key is the own house', [team('corvus')], {}, false],
  ['for the own team, where nothing is shared with some any more', [team('design')], { huddles: false }, false],
  ['for nobody', [], {}, false],
])('a post %s', (_, huddles, change, seen) => {
  expect(maySee({ ...viewer, ...change }, huddles, 'writer@x.com')).toBe(seen);
});

test('its writer sees a post whomever it is for, but not once the company shares nothing with some', () => {
  for (const huddles of [[team('sales')], []]) {
    expect(maySee(viewer, huddles, 'me@x.com')).toBe(true);
    expect(maySee({ ...viewer, huddles: false }, huddles, 'me@x.com')).toBe(false);
  }
});
