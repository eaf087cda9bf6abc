import { houses } from '#/shared/houses';
import type { Person } from '#/shared/people/person';
import { searchAmong } from '#/shared/people/search';

export const LETTERS = 3;

/** Returns the keys of all houses, the shown one first. */
const inOrder = (shown: string): string[] => {
  const others = houses.map(({ house_id }) => house_id).filter((house_id) => house_id !== shown);
  return [shown, ...others];
};

/** Finds people by name in all three houses. The shown house is always listed, the others only with results. */
export function searchHouses<P extends Person>(people: readonly P[], shown: string) {
  const find = searchAmong(people, { letters: LETTERS });
  return (text: string): { house_id: string; found: P[] }[] => {
    const found = find(text);
    return inOrder(shown)
      .map((house_id) => ({ house_id, found: found.filter(({ house }) => house === house_id) }))
      .filter((house) => house.house_id === shown || house.found.length > 0);
  };
}
