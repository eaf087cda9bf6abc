import { numberOr } from '#/shared/records/numberOr';
import type { Entry, HouseScore, Mission } from './records';

/** Points of an entry for a vote and for a mega vote. */
export const VOTE = 1;
export const MEGA_VOTE = 5;
/** Points of the winning house, in addition to its score. */
export const PRIZE = 100;

export interface Standing {
  house: string;
  vote: number;
}

type Score = Pick<HouseScore, 'house' | 'vote'>;

const highestFirst = (a: Standing, b: Standing) => b.vote - a.vote;

/** Returns the houses' scores, highest first. Houses with equal scores keep their order. */
export const standings = (houses: readonly string[], scores: readonly Score[]): Standing[] =>
  houses
    .map((house) => ({
      house,
      vote: scores.reduce((sum, score) => sum + (score.house === house ? numberOr(0, score.vote) : 0), 0),
    }))
    .sort(highestFirst);

/** Returns the experience that an entry earns for its house. */
export const xpOf = ({ vote }: Pick<Entry, 'vote'>, { xp }: Pick<Mission, 'xp'>): number =>
  numberOr(0, vote) + numberOr(0, xp);

/** Adds new houses to the known ones, in the order in which their scores have arrived. */
export const withNewcomers = (known: readonly string[], scores: readonly Score[]): string[] => [
  ...new Set([...known, ...scores.map(({ house }) => house)]),
];

/** Returns the house with the highest score. Of several, the one whose score has arrived last. */
export function leaderOf(known: readonly string[], scores: readonly Score[]): string | undefined {
  const [leader] = standings(known.toReversed(), scores);
  return leader?.house;
}
