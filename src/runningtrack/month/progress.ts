import type { HouseRace } from '#/shared/running/records';

/** Progress of a house towards its target, from 0 to 1. Without a target it is 1. */
export const progressOf = ({ distance, distance_want }: Pick<HouseRace, 'distance' | 'distance_want'>): number =>
  distance_want > 0 ? Math.min(1, distance / 1000 / distance_want) : 1;

/** Sorts houses by their progress, including what they have run beyond the target. */
export const byProgress = (races: readonly HouseRace[]): HouseRace[] => {
  const share = ({ distance, distance_want }: HouseRace) => (distance_want > 0 ? distance / distance_want : 0);
  return [...races].sort((one, other) => share(other) - share(one));
};
