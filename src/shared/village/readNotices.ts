import { readConfig } from '#/app/models/config';
import { readCompanyHouse, readHouseUpdates } from '#/shared/houses/records';
import { type HouseNotice, hasNewRewards, houseNotice } from './notices';
import { readLastRewardChange } from './records';

/** Whether there is something new in the gift shop since the user was there. */
export async function readGiftShopNotice(company: string): Promise<boolean> {
  const seen = readConfig('seenRewards')?.valuestring ?? undefined;
  if (hasNewRewards(seen, undefined)) return true;
  return hasNewRewards(seen, await readLastRewardChange(company));
}

/** What the user's house has to tell since they were there, and since the village last showed its level. */
export async function readHouseNotice(
  company: string,
  house_id: string,
  shownLevel: number,
): Promise<HouseNotice | null> {
  const [house, { rows }] = await Promise.all([
    readCompanyHouse(company, house_id),
    readHouseUpdates(company, house_id, undefined, 1),
  ]);
  const seen = {
    shownLevel,
    level: readConfig('seenHouseLevel')?.value,
    activity: readConfig('seenHouseActivity')?.valuestring ?? undefined,
  };
  return houseNotice(seen, { level: house?.level, activity: rows[0]?.data.update }) ?? null;
}
