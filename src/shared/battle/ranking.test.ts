import { houses } from '#/shared/houses';
import { levelOf } from './levels';
import { type KnownEntry, mayJudge, rankEntries } from './ranking';
import { leaderOf, standings, withNewcomers } from './scores';

const [delphinus, leonos, corvus] = houses.map(({ house_id }) => house_id) as [string, string, string];

const entry = (id: string, house: string, vote: number, more: Partial<KnownEntry> = {}): KnownEntry => ({
  id,
  create_user: id,
  create_name: id,
  create_date: '2026-03-03 10:00:00',
  mission_id: 'm',
  company: 'demo',
  caption: '',
  images: '',
  house,
  vote,
  ...more,
});

test.each<[string, KnownEntry[], [string, number, string][]]>([
  [
    'equal votes keep the order in which they were read',
    [entry('a', leonos, 3), entry('b', leonos, 3), entry('c', leonos, 7)],
    [
      ['c', 17, 'House of Leonos MVP'],
      ['a', 13, 'First Submission'],
      ['b', 13, ''],
    ],
  ],
  [
    'the most mega votes outrank being the best of a house, and no other entry gets that label',
    [
      entry('a', leonos, 9, { megavote_count: 1 }),
      entry('b', leonos, 8),
      entry('c', corvus, 7, { megavote_count: 1, create_date: '2026-03-02 09:00:00' }),
      entry('d', corvus, 6),
    ],
    [
      ['a', 19, 'Most Mega-Votes'],
      ['b', 18, ''],
      ['c', 17, 'Most Mega-Votes'],
      ['d', 16, ''],
    ],
  ],
  [
    'the first submission is decided by its time, and an unknown house is Corvus',
    [
      entry('a', 'elsewhere', 5, { megavote_count: 0 }),
      entry('b', delphinus, 4),
      entry('c', delphinus, 3, { create_date: '2026-03-02 09:00:00' }),
    ],
    [
      ['a', 15, 'House of Corvus MVP'],
      ['b', 14, 'House of Delphinus MVP'],
      ['c', 13, 'First Submission'],
    ],
  ],
  ['nobody has entered', [], []],
])('%s', (_, entries, expected) => {
  const ranked = rankEntries(entries, { xp: 10 });
  expect(ranked.map(({ id, vote, label }) => [id, vote, label])).toEqual(expected);
  expect(ranked.map(({ rank }) => rank)).toEqual(expected.map((_row, place) => place + 1));
});

test.each([
  [undefined, 'Newbie'],
  [0, 'Newbie'],
  [1, 'Rookie'],
  [2, 'Beginner'],
  [5, 'Beginner'],
  [6, 'Intermediate'],
  [15, 'Intermediate'],
  [16, 'Advanced'],
  [30, 'Advanced'],
  [31, 'Expert'],
  [60, 'Expert'],
  [61, 'All-Star'],
])('the level after %s entries is %s', (entries, level) => expect(levelOf(entries)).toBe(level));

test('a user can judge the entries of others, each once', () => {
  expect(mayJudge('me', entry('you', leonos, 0))).toBe(true);
  expect(mayJudge('me', entry('me', leonos, 0))).toBe(false);
  expect(mayJudge('me', entry('you', leonos, 0, { usersvote: ['her', 'me'] }))).toBe(false);
});

describe('the houses', () => {
  const keys = [delphinus, leonos, corvus];
  const score = (house: string, vote: number) => ({ house, vote });

  test.each([
    [[], [delphinus, 0], [leonos, 0], [corvus, 0]],
    [
      [score(leonos, 40), score(corvus, 40), score(delphinus, 10)],
      [leonos, 40],
      [corvus, 40],
      [delphinus, 10],
    ],
    [
      [score(corvus, 4), score('elsewhere', 9), score(corvus, 3)],
      [corvus, 7],
      [delphinus, 0],
      [leonos, 0],
    ],
  ])('stand in the order of their scores: %j', (scores, ...expected) =>
    expect(standings(keys, scores).map(({ house, vote }) => [house, vote])).toEqual(expected),
  );

  test('of houses with equal scores, the stadium shows the one whose score arrived last', () => {
    expect(leaderOf([], [])).toBeUndefined();
    const first = [score(corvus, 5), score(leonos, 5)];
    const known = withNewcomers([], first);
    expect(leaderOf(known, first)).toBe(leonos);
    const later = [score(delphinus, 5), ...first];
    expect(leaderOf(withNewcomers(known, later), later)).toBe(delphinus);
    expect(leaderOf(withNewcomers(known, later), [score(corvus, 6), score(leonos, 5)])).toBe(corvus);
  });
});
