import { figureOf } from './metrics';
import { entriesOf, getOrdinalSuffix, getRank, rankedBy, shareOf } from './ranks';

const streak = figureOf('streak_count', 'all');
const person = (email: string, streak_count?: number, more: object = {}) => ({
  email,
  firstname: email,
  lastname: 'X',
  streak_count,
  ...more,
});

test('equal figures share a rank, and the next one follows without a gap', () => {
  const users = [person('ben', 7), person('Zoe', 10), person('anna', 10), person('new')];
  expect(rankedBy(users, streak).map(({ user, rank }) => [user.email, rank])).toEqual([
    ['Zoe', 1],
    ['anna', '-'],
    ['ben', 2],
    ['new', 3],
  ]);
  const ranks = ['anna', 'Zoe', 'ben', 'new', 'gone'].map((email) => getRank(users, streak, email).rank);
  expect(ranks).toEqual([1, 1, 2, 3, 3]);
  expect(getRank([], streak, 'anna')).toEqual({ rank: 0, last: 0 });
});

test('a person’s metrics begin with the best one', () => {
  const optimist = person('anna', 1, {
    power_tag: { ps_optimism: { point: 300 } },
    power_tag_month: { ps_optimism: 5 },
    recog_count: 0,
  });
  const users = [optimist, person('ben', 4, { recog_count: 2, power_tag_month: { ps_optimism: 9 } })];
  const entries = entriesOf(users, optimist);
  expect(entries).toHaveLength(9);
  expect(entries.at(-2)).toMatchObject({ metric: { id: 'streak_count' }, value: 1, rank_all: 2 });
  expect(entries.find(({ metric }) => metric.id === 'ps_optimism')).toMatchObject({
    value: 300,
    value_month: 5,
    rank_all: 1,
    rank_month: 2,
    last_month: 2,
  });
});

test.each([
  [1, 4, 1],
  [2, 4, 0.5],
  [4, 4, 0],
  [0, 0, 0],
  [1, 1, 1],
  [7, 4, 0],
])('rank %i of %i fills %d of the bar', (rank, last, share) => expect(shareOf(rank, last)).toBe(share));

test('places have their English endings', () => {
  const places = [0, 1, 2, 3, 4, 11, 12, 13, 21, 22, 103, 111, 112];
  expect(places.map(getOrdinalSuffix).join(' ')).toBe('0th 1st 2nd 3rd 4th 11th 12th 13th 21st 22nd 103rd 111th 112th');
});
