import { applyBooster } from './applyBooster';
import { type BoosterKind, boosters, keyOf } from './boosters';
import { applyMeasurement, changesDay, linkedRunnerOf } from './dayDistances';
import { dayPath, type Runner, type RunningDay, runnerPath } from './records';
import type { BoosterUse } from './refusal';
import { spent } from './state';

const NOON = '2026-05-04 12:00:00';
const today = NOON.slice(0, 10);

/** Two houses: Ann, Ben and Eve run for one, Cat and Dan for the other. All have run, Ann 4 km. */
class Track {
  readonly records = new Map<string, unknown>();
  readonly told: string[] = [];

  constructor() {
    const houses = { ann: 'one', ben: 'one', cat: 'two', dan: 'two', eve: 'one' };
    const metres = { ann: 4000, ben: 3000, cat: 1000, dan: 2000, eve: 500 };
    for (const [email, house] of Object.entries(houses)) {
      const distance = metres[email as keyof typeof metres];
      const about = { email, company: 'x', name: `${email[0]?.toUpperCase()}${email.slice(1)} Tester` };
      this.records.set(runnerPath(email), { ...about, house, house_color: house });
      const day: RunningDay = { ...about, date: today, color: house, distance, distance_main: distance };
      this.records.set(dayPath(email, today), day);
    }
  }

  runner = (email: string) => this.records.get(runnerPath(email)) as Runner;
  day = (email: string) => this.records.get(dayPath(email, today)) as RunningDay;
  metres = (email: string) => Math.round(this.day(email).distance);

  /** The random number 0.25 makes Conjure draw Need for Speed, and Leap 3 km. */
  use(kind: BoosterKind, by: string, on?: string, more: Partial<BoosterUse> = {}): string | undefined {
    const entrant = (email: string) => ({ runner: this.runner(email), day: this.day(email) });
    const author = this.runner(by).act_email;
    const effects = applyBooster({
      avatar: keyOf(kind),
      stage: { type: 'avatar', booster_name: kind, booster_name_en: kind },
      stock: 1,
      user: entrant(by),
      house: this.runner(by).house,
      target: on ? entrant(on) : undefined,
      marker: author ? entrant(author) : undefined,
      timeOf: () => NOON,
      chance: () => 0.25,
      ...more,
    });
    if (typeof effects === 'string') return effects;
    for (const [path, data] of Object.entries(effects.documents)) this.records.set(path, data);
    for (const { collection, data } of effects.added) {
      const [, to, what] = collection.split('/');
      if (what === 'event') this.told.push(`${to}: ${(data as { boost_text_en: string }).boost_text_en}`);
    }
    return undefined;
  }

  measure(email: string, metres: number): void {
    const day = this.day(email);
    const partner = linkedRunnerOf(day);
    for (const one of applyMeasurement(day, metres, partner ? this.day(partner) : undefined)) {
      this.records.set(dayPath(one.email, today), one);
    }
  }
}

const targets: Partial<Record<BoosterKind, string>> = {
  Piggyback: 'ben',
  Swap: 'dan',
  Stun: 'dan',
  Silence: 'dan',
  Diplomacy: 'dan',
  Heal: 'dan',
};

/** Ann's metres after another runner's booster and then her own, and the other runner's metres. */
const marked: Record<BoosterKind, Partial<Record<BoosterKind | 'none', [ann: number, other: number] | string>>> = {
  NeedForSpeed: {
    none: [8000, 1000],
    Stun: [4000, 1000],
    Swap: [1000, 8000],
    Diplomacy: [8800, 6200],
    Piggyback: [8000, 11000],
  },
  Leap: {
    none: [7000, 1000],
    Stun: [3500, 1000],
    Swap: [1000, 7000],
    Diplomacy: [7800, 6200],
    Piggyback: [7000, 10000],
  },
  Rocket: {
    none: [12000, 1000],
    Stun: [6000, 1000],
    Swap: [1000, 12000],
    Diplomacy: [12800, 6200],
    Piggyback: [12000, 15000],
  },
  Conjure: { none: [8000, 1000], Stun: [8000, 1000], Swap: [8000, 4000], Diplomacy: [8000, 6200], Piggyback: 'ridden' },
  Shield: { none: [4000, 1000], Stun: [4000, 1000], Swap: [4000, 1000], Diplomacy: [4800, 6200], Piggyback: 'ridden' },
  Piggyback: {
    none: [7000, 1000],
    Stun: [3500, 1000],
    Swap: [7000, 4000],
    Diplomacy: [7000, 6200],
    Piggyback: 'target',
  },
  Diplomacy: {
    none: [10800, 1000],
    Stun: [5400, 1000],
    Swap: [10800, 4000],
    Diplomacy: [10800, 6200],
    Piggyback: [10800, 7000],
  },
  Swap: { none: [2000, 1000], Stun: [1000, 1000], Swap: [2000, 4000], Diplomacy: [2000, 6200], Piggyback: 'ridden' },
  Stun: {
    none: [4000, 1000],
    Stun: [2000, 1000],
    Swap: [1000, 4000],
    Diplomacy: [4800, 6200],
    Piggyback: [4000, 7000],
  },
  Silence: {
    none: [4000, 1000],
    Stun: [2000, 1000],
    Swap: [1000, 4000],
    Diplomacy: [4800, 6200],
    Piggyback: [4000, 7000],
  },
  Heal: {
    none: [4000, 1000],
    Stun: [2000, 1000],
    Swap: [1000, 4000],
    Diplomacy: [4800, 6200],
    Piggyback: [4000, 7000],
  },
};

const meetings = Object.entries(marked).flatMap(([own, by]) =>
  Object.entries({ ...by, Silence: 'silenced' }).map(
    ([mark, left]) => [own, mark, left] as [BoosterKind, BoosterKind | 'none', [number, number] | string],
  ),
);

test.each(meetings)('%s under %s', (own, mark, left) => {
  const track = new Track();
  const other = mark === 'Piggyback' ? 'ben' : 'cat';
  if (own === 'Heal') track.use('Stun', 'eve', 'dan');
  if (mark !== 'none') track.use(mark, other, 'ann');
  const refused = track.use(own, 'ann', targets[own]);
  const standings = () => refused ?? [track.metres('ann'), track.metres(other)];
  expect(standings()).toEqual(left);
  const { distance, distance_main = 0, booster_distance = 0, act_boost_distance = 0 } = track.day('ann');
  expect(distance).toBeCloseTo(distance_main + booster_distance + act_boost_distance);

  // The next measurement of either phone has the same result.
  track.measure('ann', 4000);
  track.measure(other, track.day(other).distance_main ?? 0);
  expect(standings()).toEqual(left);
});

test.each<[BoosterKind, Partial<Record<BoosterKind | 'none', number | 'target'>>]>([
  ['Stun', { none: 2000, NeedForSpeed: 4000, Rocket: 6000, Leap: 'target', Shield: 'target', Conjure: 'target' }],
  ['Swap', { none: 1000, NeedForSpeed: 1000, Rocket: 1000, Leap: 1000, Shield: 4000, Conjure: 'target' }],
  ['Diplomacy', { none: 4800, NeedForSpeed: 'target', Rocket: 'target', Leap: 'target', Shield: 'target' }],
  ['Silence', { none: 4000, NeedForSpeed: 'target', Shield: 'target' }],
  ['Piggyback', { none: 4000, NeedForSpeed: 8000, Rocket: 12000, Leap: 7000, Shield: 'target', Conjure: 'target' }],
  ['Heal', { none: 'target', NeedForSpeed: 'target' }],
])('%s on a runner who has used a booster', (mark, results) => {
  for (const [own, left] of Object.entries(results)) {
    const track = new Track();
    if (own !== 'none') track.use(own as BoosterKind, 'ann');
    const refused = track.use(mark, mark === 'Piggyback' ? 'ben' : 'cat', 'ann');
    expect([own, refused ?? track.metres('ann')]).toEqual([own, left]);
  }
});

test.each<[BoosterKind | undefined, number]>([
  [undefined, 4000],
  ['NeedForSpeed', 8000],
  ['Rocket', 12000],
])(
  'a Heal restores the whole day of a stunned runner with %s, and notifies the one who has stunned them',
  (own, metres) => {
    const track = new Track();
    if (own) track.use(own, 'ann');
    track.use('Stun', 'cat', 'ann');
    track.measure('ann', 4000);
    expect(track.metres('ann')).toBe(metres / 2);
    expect(track.use('Heal', 'ben', 'ann')).toBeUndefined();
    expect(track.metres('ann')).toBe(metres);
    expect(track.told).toEqual([
      'ann: @Cat T has stunned you',
      'cat: Your stun on @Ann T has been disabled becauase @Ben T healed them',
      'ann: @Ben T just healed you from a stun',
    ]);
  },
);

test('boosters depend on the houses of both runners', () => {
  const refusals = (on: string) =>
    boosters.filter(({ target }) => target === 'other').map(({ kind }) => [kind, new Track().use(kind, 'ann', on)]);
  expect(refusals('ben').filter(([, refused]) => !refused)).toEqual([['Piggyback', undefined]]);
  expect(
    refusals('cat')
      .filter(([, refused]) => refused)
      .map(([kind]) => kind),
  ).toEqual(['Piggyback', 'Heal']);
});

test('one booster a day can be used, if any is left', () => {
  const track = new Track();
  expect(track.use('Rocket', 'ann', undefined, { stock: 0 })).toBe('none left');
  track.use('Rocket', 'ann');
  expect(track.records.get(`users_running/ann/boosters/${keyOf('Rocket')}`)).toMatchObject({ booster_qty: 0 });
  expect(track.use('Leap', 'ann')).toBe('used');
  expect(track.use('Leap', 'ann', undefined, { timeOf: () => '2026-05-05 00:00:00' })).toBeUndefined();
});

test("another runner's booster ends with its day, whatever the runner has used", () => {
  const track = new Track();
  track.use('Rocket', 'ann');
  track.use('Silence', 'cat', 'ben');
  expect(spent(track.runner('ann'), '2026-05-04 23:59:59')).toBeUndefined();
  const next = '2026-05-05 08:00:00';
  expect(spent(track.runner('ben'), next)).toMatchObject({ act_boost_key: '' });
  const silenced = { ...track.runner('ann'), act_boost_key: keyOf('Silence'), act_boost_date: next, act_email: 'cat' };
  expect(spent(silenced, next)).toMatchObject({ boost: 0 });
  expect(spent(silenced, next)).not.toHaveProperty('act_boost_key');
  expect(track.use('Leap', 'ann', undefined, { user: { runner: silenced }, timeOf: () => next })).toBe('silenced');
});

test.each([
  ['still yesterday', '2026-05-03'],
  ['tomorrow already', '2026-05-05'],
])('boosters that link two days are blocked for a runner for whom it is %s', (_, date) => {
  const track = new Track();
  const timeOf = (email: string) => (email === 'ann' ? NOON : `${date} 23:00:00`);
  const refused = ['Piggyback', 'Swap', 'Diplomacy', 'Stun', 'Silence'].filter(
    (kind) => new Track().use(kind as BoosterKind, 'ann', targets[kind as BoosterKind], { timeOf }) === 'target',
  );
  expect(refused).toEqual(['Piggyback', 'Swap', 'Diplomacy']);
  // A Shield of the target does not change this.
  track.use('Shield', 'dan');
  expect(track.use('Swap', 'ann', 'dan', { timeOf })).toBe('target');
});

test('today’s distance can be corrected, earlier days only grow, and an empty measurement changes nothing', () => {
  const day = (date: string) => ({ email: 'ann', company: 'x', date, distance: 5000, distance_main: 5000 });
  const changes = (date: string) => [0, 4000, 5000, 6000].filter((metres) => changesDay(day(date), metres, today));
  expect(changes(today)).toEqual([4000, 5000, 6000]);
  expect(changes('2026-05-03')).toEqual([6000]);
});
