import { readConfig } from '#/app/models/config';
import { readCompanyHouse, readHouseUpdates } from '#/shared/houses/records';
import { type HouseNotice, hasNewRewards, houseNotice, type TownHallNotice, townHallNotice } from './notices';
import { readLastRewardChange, readNewestPost } from './records';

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

/** What the town hall has to tell since the user was there. */
export async function readTownHallNotice(company: string): Promise<TownHallNotice | null> {
  const isPending = (name: 'newComment' | 'newReply' | 'newMention') => readConfig(name)?.value === 1;
  const seen = {
    comment: isPending('newComment'),
    reply: isPending('newReply'),
    mention: isPending('newMention'),
    post: readConfig('seenTownHall')?.valuestring ?? undefined,
  };
  return townHallNotice(seen, await readNewestPost(company)) ?? null;
}
