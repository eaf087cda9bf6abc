import type { UserRow } from '#/app/models';
import { readConfig } from '#/app/models/config';
import { readRunningMission } from '#/shared/battle/readRunningMission';
import { readCompanyHouse, readHouseUpdates } from '#/shared/houses/records';
import {
  type BattleNotice,
  battleNotice,
  type HouseNotice,
  hasNewRewards,
  hasNewSessions,
  houseNotice,
} from './notices';
import { readLastRewardChange, readNewestEntry, readNewestSession, readNewestSignUp } from './records';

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

/** What the stadium has to tell since the user has looked at its entries. Own entries are no news. */
export async function readBattleNotice({ company, email }: UserRow): Promise<BattleNotice | null> {
  const mission = await readRunningMission(company);
  const entry = mission ? await readNewestEntry(company, mission.mission_id, email) : undefined;
  const seen = readConfig('stadiumVisit')?.valuestring ?? undefined;
  return battleNotice(seen, { mission: mission?.createdate, entry }) ?? null;
}

/** Whether the university has a session, or the user's own one a guest, that is newer than their last visit there. */
export async function readUniversityNotice(company: string, email: string): Promise<boolean> {
  const [session, signUp] = await Promise.all([readNewestSession(company), readNewestSignUp(email)]);
  const seen = {
    session: readConfig('seenSessions')?.valuestring ?? undefined,
    signUp: readConfig('seenSignUps')?.valuestring ?? undefined,
  };
  return hasNewSessions(seen, { session, signUp });
}
