import { type ConfigName, readConfig } from '#/app/models/config';
import { isRunning, readRunningMission } from '#/shared/battle/runningMission';
import { readCompanyHouse, readHouseUpdates } from '#/shared/houses/records';
import { readLastSeen, timestampOf } from './lastSeen';
import {
  type BattleNotice,
  type HouseNotice,
  hasNewRewards,
  hasNewSessions,
  hasRaceNews,
  houseNotice,
  type TownHallNotice,
  townHallNotice,
} from './notices';
import {
  getLeadingHousesInRunningTrack,
  openedAt,
  readEntryOfOthers,
  readLastRewardChange,
  readNewestPost,
  readNewestSession,
  readNewestSignUp,
} from './records';

/** Whether the gift shop has changed since the user's last visit. */
export async function readGiftShopNotice(company: string): Promise<boolean> {
  const seen = readConfig('seenRewards')?.valuestring ?? undefined;
  if (hasNewRewards(seen, undefined)) return true;
  return hasNewRewards(seen, await readLastRewardChange(company));
}

/**
 * Returns the notice of the user's house: news since their last visit there, or since the village last showed its
 * level.
 */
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

/** Whether colleagues offer new sessions, or somebody has signed up for one of the user's own. */
export async function readUniversityNotice(company: string, email: string): Promise<boolean> {
  const [session, signUp] = await Promise.all([readNewestSession(company), readNewestSignUp(email)]);
  return hasNewSessions(
    { session: readLastSeen('seenSessions'), signUp: readLastSeen('seenSignUps') },
    { session, signUp },
  );
}

/** Users without a house only get the notice of a new month. */
export async function readRaceNotice(company: string, house_id: string, today: string): Promise<boolean> {
  const race = await getLeadingHousesInRunningTrack(company, today.slice(0, 7));
  const place = race.indexOf(house_id) + 1;
  const seen = {
    rank: readConfig('seenHouseRank')?.value,
    month: readConfig('seenMonthStart')?.valuestring ?? undefined,
  };
  return hasRaceNews(seen, { rank: place || undefined, today });
}

export async function readTownHallNotice(company: string): Promise<TownHallNotice | null> {
  const isWaiting = (name: ConfigName) => readConfig(name)?.value === 1;
  const seen = {
    comment: isWaiting('newComment'),
    reply: isWaiting('newReply'),
    mention: isWaiting('newMention'),
    post: readLastSeen('seenTownHall'),
  };
  return townHallNotice(seen, await readNewestPost(company)) ?? null;
}

/** Whether a mission has opened since the user was in the stadium. */
async function hasNewMission(company: string, time: string | undefined): Promise<boolean> {
  const seen = readConfig('stadiumVisit')?.key ?? undefined;
  if (time && seen === undefined) {
    // Earlier versions of the app stored only the time.
    const running = await readRunningMission(company);
    return running !== null && timestampOf(openedAt(running)) > time;
  }
  const isSeen = Boolean(seen) && (await isRunning(company, seen));
  return !isSeen && isRunning(company);
}

/** Returns the stadium's notice for members of a house. New entries come before a new mission. */
export async function readBattleNotice(company: string, email: string): Promise<BattleNotice | null> {
  const time = readLastSeen('stadiumVisit');
  const [hasOpened, entry] = await Promise.all([
    hasNewMission(company, time),
    time && readEntryOfOthers(company, email, time),
  ]);
  if (time && entry && entry > time) return 'entry';
  return hasOpened ? 'mission' : null;
}
