import type { HouseRace } from '#/shared/running/records';

/** How much of its way a house has behind it, from 0 to 1. Without a target there is none before it. */
export const progressOf = ({ distance, distance_want }: Pick<HouseRace, 'distance' | 'distance_want'>): number =>
  distance_want > 0 ? Math.min(1, distance / 1000 / distance_want) : 1;

/** The house that is nearest to its target comes first; beyond it counts too. */
export const byProgress = (races: readonly HouseRace[]): HouseRace[] => {
  const share = ({ distance, distance_want }: HouseRace) => (distance_want > 0 ? distance / distance_want : 0);
  return [...races].sort((one, other) => share(other) - share(one));
};
