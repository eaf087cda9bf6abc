import { numberOr } from '#/shared/records/numberOr';
import type { Entry, HouseScore, Mission } from './records';

/** What an entry gets for a vote. */
export const VOTE = 1;
export const MEGA_VOTE = 5;
/** What a house gets for winning, besides its score. */
export const PRIZE = 100;

export interface Standing {
  house: string;
  vote: number;
}

type Score = Pick<HouseScore, 'house' | 'vote'>;

const highestFirst = (a: Standing, b: Standing) => b.vote - a.vote;

/** What the houses have gathered, the first one leading; equal ones keep their order. */
export const standings = (houses: readonly string[], scores: readonly Score[]): Standing[] =>
  houses
    .map((house) => ({
      house,
      vote: scores.reduce((sum, score) => sum + (score.house === house ? numberOr(0, score.vote) : 0), 0),
    }))
    .sort(highestFirst);

/** What an entry earns its house. */
export const xpOf = ({ vote }: Pick<Entry, 'vote'>, { xp }: Pick<Mission, 'xp'>): number =>
  numberOr(0, vote) + numberOr(0, xp);

/** Houses in the order in which their scores have become known. */
export const withNewcomers = (known: readonly string[], scores: readonly Score[]): string[] => [
  ...new Set([...known, ...scores.map(({ house }) => house)]),
];

/** The house with the highest score; of equal ones the last that has come. */
export function leaderOf(known: readonly string[], scores: readonly Score[]): string | undefined {
  const [leader] = standings(known.toReversed(), scores);
  return leader?.house;
}
