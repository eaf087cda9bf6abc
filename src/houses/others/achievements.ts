import { houses } from '#/shared/houses';
import { type Achievement, readAchievementsOf, readCompanyHouse } from '#/shared/houses/records';

export interface ListedAchievement extends Achievement {
  id: string;
}

const inOrder = ({ xp = Number.POSITIVE_INFINITY }: Achievement) => xp;

/**
 * Reads the achievements that earn experience for the company's houses, lowest first. All houses use the levels of the
 * first one.
 */
export async function readAchievements(_: undefined, company: string): Promise<{ rows: ListedAchievement[] }> {
  const house = await readCompanyHouse(company, houses[0].house_id);
  if (!house?.rang_id) return { rows: [] };
  const found = await readAchievementsOf(String(house.rang_id));
  const rows = found.map(({ key, value }) => ({ ...value, id: key }));
  return {
    rows: rows.sort((one, other) => (inOrder(one) < inOrder(other) ? -1 : Number(inOrder(one) > inOrder(other)))),
  };
}
