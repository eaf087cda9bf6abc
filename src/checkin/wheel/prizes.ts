import { dayjs, userTime } from '#/shared/time';

/** The prizes of the wheel. Their names are not translated. */
export const prizes = {
  coins10: {
    name: '+10 coins',
    coins: 10,
    picture: require('#/images/power_skill/coins_10_open.png'),
    spin: () => import('#/animations/spin-coins-10.json'),
  },
  coins100: {
    name: '+100 coins',
    coins: 100,
    picture: require('#/images/power_skill/coins_100_open.png'),
    spin: () => import('#/animations/spin-coins-100.json'),
  },
  megavote: {
    name: 'Battle Stadium Mega-Vote (x5)',
    coins: 0,
    picture: require('#/images/power_skill/megavote_open.png'),
    spin: () => import('#/animations/spin-megavote.json'),
  },
  powerup: {
    name: 'Power-up Refresh',
    coins: 0,
    picture: require('#/images/power_skill/powerup_refresh_open.png'),
    spin: () => import('#/animations/spin-powerup-refresh.json'),
  },
  leap: {
    name: 'Leap Booster (x2)',
    coins: 0,
    picture: require('#/images/power_skill/booster_leap_open.png'),
    spin: () => import('#/animations/spin-booster-leap.json'),
  },
  piggyback: {
    name: 'Piggyback Booster (x2)',
    coins: 0,
    picture: require('#/images/power_skill/booster_piggyback_open.png'),
    spin: () => import('#/animations/spin-booster-piggyback.json'),
  },
} as const;

export type PrizeKey = keyof typeof prizes;

export interface PowerUps {
  threecoins?: unknown;
  fivecoins?: unknown;
}

/** Whether a power-up refresh could be worthless: all power-ups are full, or the counters could not be read. */
const areFull = (powerUps: PowerUps | null | undefined) =>
  powerUps === undefined || (powerUps?.fivecoins === 14 && powerUps.threecoins === 7);

const FRIDAY = 5;
const EVENING = 17;

/** Whether it is Friday evening at the company. The week's battle is over then, and a mega vote would be worthless. */
export function isLate(timezone: number | undefined, now: Date): boolean {
  const there = dayjs.utc(userTime(timezone, now));
  return there.day() === FRIDAY && there.hour() >= EVENING;
}

/** Prizes with the highest number, out of 1 to 100, that wins each of them. */
type Odds = readonly (readonly [PrizeKey, upTo: number])[];

const always: Odds = [
  ['coins100', 2],
  ['coins10', 17],
];
const boosters: Odds = [...always, ['leap', 34], ['piggyback', 51]];

function oddsOf(full: boolean, late: boolean): Odds {
  if (full && late) return [...always, ['leap', 59], ['piggyback', 100]];
  if (full) return [...boosters, ['megavote', 100]];
  if (late) return [...boosters, ['powerup', 100]];
  return [...boosters, ['powerup', 76], ['megavote', 100]];
}

interface Circumstances {
  /** Undefined if they could not be read. */
  powerUps: PowerUps | null | undefined;
  /** The company's UTC offset in hours. */
  timezone?: number;
  now: Date;
}

/** Returns the prize for a number from 1 to 100. */
export function prizeOf(number: number, { powerUps, timezone, now }: Circumstances): PrizeKey {
  const odds = oddsOf(areFull(powerUps), isLate(timezone, now));
  return odds.find(([, upTo]) => number <= upTo)?.[0] ?? 'coins10';
}
