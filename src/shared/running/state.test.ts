import { type BoosterKind, keyOf } from './boosters';
import type { Runner } from './records';
import { nextStage, passedStage, stageNews, stagesAt } from './stages';
import { boosterLine, boosterState } from './state';

const NOON = '2026-05-04 12:00:00';
const someone: Runner = { email: 'ann', company: 'x', name: 'Ann Tester' };
const chosen = (booster_qty = 1, kind: BoosterKind = 'Rocket') => ({ key: keyOf(kind), booster_qty });
const used = (kind: BoosterKind, booster_distance = 0, on = ''): Runner => ({
  ...someone,
  boost: 1,
  boost_key: keyOf(kind),
  boost_date: '2026-05-04 08:00:00',
  boost_name_en: kind,
  booster_distance,
  boost_act_email: on && 'cat',
  boost_act_name: on,
});
const under = (kind: BoosterKind, act_boost_distance = 0, runner = someone): Runner => ({
  ...runner,
  act_boost_key: keyOf(kind),
  act_boost_date: '2026-05-04 09:00:00',
  act_boost_distance,
  act_email: 'cat',
  act_name: 'Cat van Tester',
});

test.each<[string, Runner, number, string, string]>([
  ['nothing', someone, 1, 'No active boosters', ''],
  ['an own booster', used('Rocket', 3000), 4, 'Rocket (+3.0 km)', ''],
  ['what Conjure became', { ...used('Conjure', 5000), act_boost_name_en: 'Leap' }, 4, 'Leap (+5.0 km)', ''],
  ['a Shield', used('Shield'), 4, 'Shield', ''],
  ['an own Stun', used('Stun', 0, 'Cat'), 3, 'Stun', 'You stunned @Cat'],
  ['a lost Swap', used('Swap', -1500, 'Cat Tester'), 3, 'Swap (-1.5 km)', 'You swapped with @Cat T'],
  ['a Stun', under('Stun', -2000), 3, 'Stun (-2.0 km)', 'Stunned by @Cat T'],
  ['a Stun beside a booster', under('Stun', -2000, used('Rocket', 4000)), 3, 'Stun (-2.0 km)', 'Stunned by @Cat T'],
  ['a Stun on a Shield', under('Stun', 0, used('Shield')), 4, 'Shield', ''],
  ['a Piggyback', under('Piggyback'), 7, 'No active boosters', '@Cat T is piggybacked on you'],
  ['a Diplomacy', under('Diplomacy', 800), 3, 'Diplomacay (+0.8 km)', '@Cat T attached with you (+20% boost)'],
  ['a Silence', under('Silence'), 5, 'Silence', 'You got silenced by @Cat T'],
  ['a Heal', under('Heal'), 7, 'Heal', 'You got healed by @Cat T'],
])('the day of a runner with %s', (_, runner, boost_action, txtBoost, txtActName) => {
  expect(boosterState(runner, chosen(), NOON)).toEqual({ boost_action, txtBoost, txtActName });
});

test('without boosters none can be used, and a new day starts without those of other runners', () => {
  expect(boosterState(someone, chosen(0), NOON).boost_action).toBe(6);
  expect(boosterState(under('Heal'), chosen(0), NOON).boost_action).toBe(5);
  expect(boosterState(under('Stun', -2000, used('Rocket')), chosen(), '2026-05-05 00:00:00').boost_action).toBe(1);
  expect(boosterState(under('Stun', -2000, used('Rocket', 4000)), chosen(), '2026-05-04 13:00:01').txtBoost).toBe(
    'Rocket (+4.0 km)',
  );
});

test.each<[string, Runner, string]>([
  ['a Swap', under('Swap'), 'Swapped with @Cat T'],
  ['a Piggyback', under('Piggyback'), 'Piggybacked by @Cat T'],
  ['a Diplomacy', under('Diplomacy'), 'Attached with @Cat T (+20% boost)'],
  ['a Diplomacy beside a booster', under('Diplomacy', 800, used('Rocket', 4000)), 'Rocket (+4.0 km)'],
  ['a Stun beside a booster', under('Stun', -2000, used('Rocket', 4000)), 'Stunned by @Cat T'],
  ['a Stun on a Shield', under('Stun', 0, used('Shield')), 'Shield'],
])('until midnight colleagues see a runner with %s as "%s"', (_, runner, line) =>
  expect(boosterLine(runner, '2026-05-04 23:59:00').booster_desc).toBe(line),
);

test('the ranked lists show whether a booster helps or harms', () => {
  const colors = [someone, used('Leap', 3000), under('Silence'), under('Swap', -10), under('Swap', 10), under('Heal')];
  expect(colors.map((runner) => boosterLine(runner, NOON).booster_color)).toEqual([
    undefined,
    'positive',
    'negative',
    'negative',
    'positive',
    'positive',
  ]);
});

const track = [
  { id: 'end', data: { type: 'reward', distance: 100 } as const },
  { id: 'b', data: { type: 'avatar', avatar_name_en: 'Bee' } as const },
  { id: 'c', data: { type: 'avatar', distance: 10, avatar_name_en: 'Cee' } as const },
  { id: 'a', data: { type: 'avatar' } as const },
];

test.each([
  [undefined, 5, { stages_key: 'c' }],
  ['c', 9.9, undefined],
  ['c', 10, { stages_key: 'end', passed: 'c' }],
  ['end', 10, undefined],
  ['end', 100, { stages_key: 'limit', passed: 'end' }],
  ['limit', 120, undefined],
  ['end', 5, undefined],
])('a runner on the way to %s after %s km', (stored, kilometres, outcome) => {
  const found = passedStage(stagesAt(track, kilometres * 1000), stored);
  expect(found && { ...found, passed: found.passed?.key }).toEqual(outcome);
});

test('stages are numbered from the two initial avatars, and the last one announces a medal', () => {
  const stages = stagesAt(track, 100_000);
  expect(stages.map(({ key, no }) => [key, no])).toEqual([
    ['a', -1],
    ['b', 0],
    ['c', 1],
    ['end', 2],
  ]);
  const [last] = stages.slice(-1);
  expect(last && stageNews(last, nextStage(stages), someone, NOON).event).toMatchObject({
    type: 'reward',
    boost_head: 'Congratulation!',
  });
});
