import { type BoosterKind, isSpeedUp, joinsDays, kindOf } from './boosters';
import type { RunningDay } from './records';

type Day = Pick<
  RunningDay,
  'distance_main' | 'booster_key' | 'act_boost_key' | 'booster_distance' | 'booster_distance_main'
>;

/**
 * The distance that counts for a day, with the metres that come from the runner's own booster and from another
 * runner's.
 */
export interface DayDistances {
  distance: number;
  booster_distance: number;
  act_boost_distance: number;
}

/** Own boosters that protect the day from other runners' boosters, except from a Stun. */
const unmoved: readonly (BoosterKind | undefined)[] = ['Conjure', 'Piggyback', 'Diplomacy', 'Swap'];

/**
 * Returns the runner's own booster and the one that another runner has used on them. The booster that Conjure draws is
 * stored in the fields for another runner's booster.
 */
function actorsOn(day: Day): { own?: BoosterKind; drawn?: BoosterKind; mark?: BoosterKind } {
  const [own, other] = [kindOf(day.booster_key), kindOf(day.act_boost_key)];
  return own === 'Conjure' && isSpeedUp(other) ? { own, drawn: other } : { own, mark: other };
}

const measured = (day: Day): number => day.distance_main ?? 0;

/** Returns the metres that the runner's own booster adds to the measured ones. */
function ownShare(day: Day, other?: Day): number {
  const metres = measured(day);
  const { own, drawn } = actorsOn(day);
  switch (drawn ?? own) {
    case 'NeedForSpeed':
      return metres;
    case 'Rocket':
      return 2 * metres;
    case 'Diplomacy':
      return 1.2 * metres + (day.booster_distance_main ?? 0);
    case 'Swap':
      if (!other) return day.booster_distance ?? 0;
      return kindOf(other.booster_key) === 'Shield' ? 0 : ownDistance(other) - metres;
    case 'Leap':
    case 'Piggyback':
    case 'Conjure':
      return day.booster_distance ?? 0;
    default:
      return 0;
  }
}

/** Returns the distance that a Swap takes from this day: the measured metres with the runner's own speed-up. */
const ownDistance = (day: Day): number => measured(day) + (isSpeedUp(kindOf(day.booster_key)) ? ownShare(day) : 0);

/**
 * Calculates a day's distances from the measured metres, the runner's own booster and another runner's. A swapped day
 * needs the other runner's day too.
 */
export function calculateDistances(day: Day, other?: Day): DayDistances {
  const metres = measured(day);
  const { own, mark } = actorsOn(day);
  const share = ownShare(day, other);
  const sum = (booster_distance: number, act_boost_distance: number): DayDistances => ({
    distance: metres + booster_distance + act_boost_distance,
    booster_distance,
    act_boost_distance,
  });
  if (mark === 'Stun' && own !== 'Shield') {
    const multiplies = own === 'NeedForSpeed' || own === 'Rocket';
    return multiplies ? sum(share / 2, -metres / 2) : sum(share, -(metres + share) / 2);
  }
  if (unmoved.includes(own)) return sum(share, 0);
  if (mark === 'Diplomacy') return sum(share, 0.2 * metres);
  if (mark === 'Swap' && own !== 'Shield' && other) return sum(share, measured(other) - metres - share);
  return sum(share, 0);
}

/** Returns the e-mail address of the runner whose day of the same date is calculated together with this one. */
export function linkedRunnerOf(day: RunningDay): string | undefined {
  const { own, mark } = actorsOn(day);
  if (own === 'Swap') return day.boost_act_email || undefined;
  return joinsDays(mark) && !unmoved.includes(own) ? day.act_email || undefined : undefined;
}

/** Recalculates the linked runner's day after `day` has changed: Piggyback, Diplomacy and Swap depend on both days. */
export function updateLinkedDay<D extends Day>(partner: D, day: Day): D {
  const { own, mark } = actorsOn(day);
  if (own === 'Swap' && unmoved.includes(actorsOn(partner).own)) return partner;
  const along = own === 'Swap' ? undefined : mark;
  const renewed = {
    ...partner,
    ...(along === 'Piggyback' && { booster_distance: calculateDistances(day).distance }),
    ...(along === 'Diplomacy' && { booster_distance_main: measured(day) }),
  };
  return { ...renewed, ...calculateDistances(renewed, day) };
}

/**
 * Applies a new measurement to a stored day, and to the linked runner's day. Returns nothing if the day was swapped and
 * the other runner's day is missing.
 */
export function applyMeasurement(day: RunningDay, metres: number, partner?: RunningDay): RunningDay[] {
  const renewed = { ...day, distance_main: metres };
  const { own, mark } = actorsOn(day);
  if (!partner && linkedRunnerOf(day) && (own === 'Swap' || mark === 'Swap')) return [];
  const counted = { ...renewed, ...calculateDistances(renewed, partner) };
  return partner ? [counted, updateLinkedDay(partner, renewed)] : [counted];
}

/**
 * Whether a measurement changes a stored day. Today's distance can be corrected, earlier days can only grow, and 0
 * metres are ignored.
 */
export const changesDay = (day: RunningDay, metres: number, today: string): boolean =>
  metres > 0 && (day.date === today || metres > measured(day));
