import { queryOrganizeTab } from './organisation';
import { milestoneOf, powersOf } from './powers';

const user = (email: string, boss?: string) => Object.freeze({ email, boss, team: 'a' });
const users = [
  user('top', 'top'),
  user('lead', 'top'),
  user('me', 'lead'),
  user('quiet', 'me'),
  user('leads', 'me'),
  user('x', 'leads'),
  user('lost', 'gone'),
];
const names = (list: readonly { email: string }[]) => list.map(({ email }) => email);

test('the management chain ends at a person who is their own manager', () => {
  const { chain, directUsers } = queryOrganizeTab(users, users[2]!, { a: 'Team A' });
  expect(names(chain)).toEqual(['me', 'lead', 'top']);
  expect(chain.at(-1)).toMatchObject({ team_name: 'Team A', countDirect: 1 });
  expect(directUsers.map(({ email, countDirect }) => [email, countDirect])).toEqual([
    ['leads', 1],
    ['quiet', 0],
  ]);
  expect(names(queryOrganizeTab(users, users[0]!, {}).directUsers)).toEqual(['lead']);
  expect(names(queryOrganizeTab(users, users[6]!, {}).chain)).toEqual(['lost']);
});

test('power skills are ordered by their share of a year’s points', () => {
  const powers = powersOf({
    power_tag: { ps_optimism: { point: 900 }, ps_leadership: { point: 40 }, ps_unknown: { point: 7 } },
    power_tag12: {
      ps_leadership: { point: 30, point_total: 120, rating: 7, answer: 2 },
      ps_optimism: { point: 5, point_total: 0 },
    },
  });
  expect(powers.slice(0, 3)).toEqual([
    { key: 'ps_leadership', rank: 40, rank_percent: 25, rating: '3.5' },
    { key: 'ps_optimism', rank: 900, rank_percent: 0 },
    { key: 'ps_empathy', rank: 0, rank_percent: 0 },
  ]);
});

test.each([
  [249, undefined],
  [250, '250'],
  [499, '250'],
  [999, '500'],
  [1000, '1k'],
  [2999, '2k'],
])('%i points reach the milestone %s', (points, milestone) => expect(milestoneOf(points)).toBe(milestone));
