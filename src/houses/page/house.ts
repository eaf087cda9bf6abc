import { cacheHouse } from '#/shared/houses/cachedHouse';
import { type HouseTexts, readCompanyHouse, readHouseRecord, readTarget } from '#/shared/houses/records';
import { withOwnTexts } from '../texts';

/** A house for its page, with the field names of the device's row. */
interface ShownHouse extends HouseTexts {
  fileurl_house_image?: string;
  house_member: number;
  house_xp: number;
  house_xp_want: number;
}

/** Reads a house and caches it. Only members get its experience. */
export async function readHouse(company: string, house_id: string, isMember: boolean): Promise<ShownHouse> {
  const [record, house] = await Promise.all([readHouseRecord(house_id), readCompanyHouse(company, house_id)]);
  if (!record || !house) throw new Error(`The cloud does not know the house ${house_id}`);
  const { about, work, about_en, about_th, work_en, work_th, fileurl_house_image } = withOwnTexts(record, house);
  // Only these fields exist in the device's row.
  const texts = { about_en, about_th, work_en, work_th, fileurl_house_image };
  const target = isMember ? ((await readTarget(house)) ?? house.xp_want) : undefined;
  const shown = {
    ...texts,
    house_member: house.members ?? 0,
    ...(isMember && { house_xp: Math.trunc(house.xp ?? 0), house_xp_want: target ?? 0 }),
  };
  cacheHouse(company, house_id, shown);
  return { house_xp: 0, house_xp_want: 0, about, work, ...shown };
}
