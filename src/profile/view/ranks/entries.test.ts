import { entriesOf } from './entries';

test('a person’s best metric comes first', () => {
  const optimist = {
    email: 'anna',
    streak_count: 1,
    power_tag: { ps_optimism: { point: 300 } },
    power_tag_month: { ps_optimism: 5 },
    recog_count: 0,
  };
  const users = [optimist, { email: 'ben', streak_count: 4, recog_count: 2, power_tag_month: { ps_optimism: 9 } }];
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
