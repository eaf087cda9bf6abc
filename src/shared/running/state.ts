import { shortName } from '#/shared/people/names';
import { dayjs, deviceTime } from '#/shared/time';
import { activeMark, hasBoosted, isActiveToday } from './activeBoosters';
import { type BoosterKind, boosterOf, keyOf, kindOf } from './boosters';
import type { Mark, RankedRunner, Runner, Stock } from './records';

const NONE = 'No active boosters';

/** Hours for which a Stun is shown beside the runner's own booster. */
const STUN_HOURS = 4;

const figure = (metres = 0) => (metres / 1000).toFixed(1);
/** "(+3.0 km)", "(-1.5 km)" */
const signed = (metres = 0) => `(${metres > 0 ? '+' : ''}${figure(metres)} km)`;

const around = ([before, after]: readonly [string, string], name = '') =>
  `${before}@${shortName(name)} ${after}`.trimEnd();

type Perspective = 'felt' | 'seen';

/** Describes another runner's booster for the target, or for colleagues. */
const effectLine = (kind: BoosterKind, runner: Runner, perspective: Perspective = 'felt') =>
  around(boosterOf(keyOf(kind))?.[perspective] ?? ['', ''], runner.act_name);

/** Boosters that do not change their user's distance. */
const withoutFigure: readonly (BoosterKind | undefined)[] = ['Shield', 'Stun', 'Silence', 'Heal'];

function ownBooster({ boost_key, boost_name_en, boost_name, act_boost_name_en, booster_distance }: Runner): string {
  const kind = kindOf(boost_key);
  const drawn = kind === 'Conjure' ? act_boost_name_en : undefined;
  const name = drawn || boost_name_en || boost_name || boosterOf(boost_key)?.name || '';
  return withoutFigure.includes(kind) ? name : `${name} ${signed(booster_distance)}`;
}

export interface BoosterState {
  /** 1 ready, 3 under an effect, 4 active, 5 and 6 unavailable (5 under an effect), 7 ready under an effect. */
  boost_action: 1 | 3 | 4 | 5 | 6 | 7;
  /** The active booster. */
  txtBoost: string;
  /** Who has used a booster on whom. May be empty. */
  txtActName: string;
}

/**
 * Returns what the runner sees of the day's boosters. `chosen` is the selected avatar, with the number of its boosters
 * left.
 */
export function boosterState(runner: Runner, chosen: Stock & { key: string }, now: string): BoosterState {
  const mark = activeMark(runner, now);
  const boosted = hasBoosted(runner, now);
  const ready = chosen.booster_qty > 0;
  const open = ready ? 7 : 5;
  const state = (boost_action: BoosterState['boost_action'], txtBoost: string, txtActName = ''): BoosterState => ({
    boost_action,
    txtBoost,
    txtActName,
  });
  /** A runner who has selected the avatar with the Shield can still use it. */
  const struck = (kind: 'Stun' | 'Swap') =>
    state(
      kindOf(chosen.key) === 'Shield' ? open : 3,
      `${kind} ${signed(runner.act_boost_distance)}`,
      effectLine(kind, runner),
    );

  if (boosted) {
    const own = ownBooster(runner);
    if (mark === 'Stun') {
      const over = now > deviceTime(dayjs(runner.act_boost_date).add(STUN_HOURS, 'hour'));
      return over || kindOf(runner.boost_key) === 'Shield' ? state(4, own) : struck('Stun');
    }
    if (mark) return state(3, own, effectLine(mark, runner));
    const used = boosterOf(runner.boost_key)?.used;
    if (!runner.boost_act_email || !used) return state(4, own);
    return state(3, own, around([`${used[0]} `, used[1]], runner.boost_act_name));
  }
  switch (mark) {
    case 'Stun':
    case 'Swap':
      return struck(mark);
    case 'Diplomacy':
      return state(3, `Diplomacay (+${figure(runner.act_boost_distance)} km)`, effectLine(mark, runner));
    case 'Silence':
      return state(5, 'Silence', effectLine(mark, runner));
    case 'Heal':
      return state(open, 'Heal', effectLine(mark, runner));
    case 'Piggyback':
      return state(open, NONE, effectLine(mark, runner));
    default:
      return state(ready ? 1 : 6, NONE);
  }
}

/**
 * Describes a runner's boosters in one line: for the ranked lists or, with "felt", for the runner. A Stun has halved the
 * day, so it takes precedence over the runner's own booster, except for a Shield.
 */
export function boosterLine(
  runner: Runner,
  now: string,
  perspective: Perspective = 'seen',
): Pick<RankedRunner, 'booster_desc' | 'booster_color'> {
  const colored = (booster_desc: string, harmful: boolean) =>
    ({ booster_desc, booster_color: harmful ? 'negative' : 'positive' }) as const;
  const mark = activeMark(runner, now);
  if (hasBoosted(runner, now) && (mark !== 'Stun' || kindOf(runner.boost_key) === 'Shield'))
    return colored(ownBooster(runner), (runner.booster_distance ?? 0) < 0);
  if (!mark) return { booster_desc: NONE };
  const harmful = mark === 'Stun' || mark === 'Silence' || (mark === 'Swap' && (runner.act_boost_distance ?? 0) < 0);
  return colored(effectLine(mark, runner, perspective), harmful);
}

/** The fields of `Mark` without a booster. */
export const unmarked: Required<Mark> = {
  act_boost_key: '',
  act_boost_name: '',
  act_boost_name_en: '',
  act_boost_date: '0000-00-00 00:00:00',
  act_boost_distance: 0,
  act_email: '',
  act_name: '',
};

/** The fields of the runner's own booster, without one. */
export const unboosted = {
  boost: 0,
  boost_key: '',
  boost_name: '',
  boost_name_en: '',
  boost_act_email: '',
  boost_act_name: '',
  booster_distance: 0,
} satisfies Partial<Runner>;

/** Returns the fields that clear expired boosters in a runner's record; undefined if none has expired. */
export function spent(runner: Runner, now: string): Partial<Runner> | undefined {
  const own = runner.boost === 1 && !isActiveToday(runner.boost_date, now);
  const others = Boolean(runner.act_boost_key) && !isActiveToday(runner.act_boost_date, now);
  if (!own && !others) return undefined;
  return { ...(own && unboosted), ...(others && unmarked) };
}
