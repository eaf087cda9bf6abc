import type { UserRow } from '#/app/models';
import { readRunningMission } from '#/shared/battle/readRunningMission';
import {
  type Entry,
  entriesPath,
  entryId,
  type HouseScore,
  houseScoresPath,
  type Result,
  resultPath,
  votesPath,
} from '#/shared/battle/records';
import { readCompanyHouse } from '#/shared/houses/records';
import { kept } from '#/shared/reading';
import { readChildren } from '#/shared/records/database';
import { countDocuments, type DocumentQuery, findDocuments, readDocument } from '#/shared/records/documents';
import { numberOr } from '#/shared/records/numberOr';
import { userDay } from '#/shared/time';

/** Seconds for which the home scene and the village share an answer. */
const FRESH = 30;

/** Keys of the houses in the order of a month's race ("YYYY-MM"); none without a race. */
export const getLeadingHousesInRunningTrack = kept(FRESH, async (company: string, month: string): Promise<string[]> => {
  const houses = await findDocuments('running_track_month_house', {
    where: [
      ['company', '==', company],
      ['date', '==', month],
    ],
    orderBy: [['distance', 'desc']],
  });
  return houses.map(({ data }) => String(data.house));
});

interface BattleFlag {
  /** The house that leads the present battle. */
  leader: string;
  /** The house that has won it, once its result is known. */
  winner?: string;
}

/** Whose flag flies over the village; nothing while no house has a vote. Of equal houses the first one leads. */
export const getFlagBattleMode = kept(FRESH, async (company: string): Promise<BattleFlag | null> => {
  const missions = await findDocuments<HouseScore>(houseScoresPath, {
    where: [
      ['company', '==', company],
      ['active', '==', true],
    ],
  });
  const votesOf = ({ data }: (typeof missions)[number]) => numberOr(0, data.vote);
  const highest = Math.max(0, ...missions.map(votesOf));
  const leader = missions.find((mission) => highest > 0 && votesOf(mission) === highest)?.data;
  if (!leader) return null;
  const result = leader.mission_id && (await readDocument<Result>(resultPath(company, leader.mission_id)));
  return { leader: leader.house, winner: result ? result.house?.[0] : undefined };
});

/** Metres of today that the running track knows. */
export const readCountedMetres = async ({ email, timezone }: UserRow): Promise<number> =>
  numberOr(0, (await readDocument(`running_track_day/${email}-${userDay(timezone)}`))?.distance_main);

export const readHouseXp = async ({ company, house_id }: UserRow): Promise<number> =>
  house_id ? numberOr(0, (await readCompanyHouse(company, house_id))?.xp) : 0;

type Where = NonNullable<DocumentQuery['where']>;

/** What has come to the company's present mission since a time. */
async function countMission({ company, email }: UserRow, since: string) {
  const id = (await readRunningMission(company))?.mission_id;
  if (!id) return { missionEntries: 0, missionVotes: 0 };
  const entries: Where = [
    ['company', '==', company],
    ['mission_id', '==', id],
    ['create_date', '>', since],
  ];
  const [missionEntries, missionVotes] = await Promise.all([
    countDocuments(entriesPath, { where: entries }),
    countDocuments(votesPath(entryId(id, email)), { where: [['createdate', '>', since]] }).catch((error) => {
      console.warn('Error checking mission votes:', error);
      return 0;
    }),
  ]);
  return { missionEntries, missionVotes };
}

/** What colleagues have begun in the village since a time. */
export async function countBegun(user: UserRow, since: string) {
  const fresh: Where = [
    ['company', '==', user.company],
    ['create_date', '>', since],
  ];
  const [discussions, sessions, mission] = await Promise.all([
    countDocuments('townhall', { where: [...fresh, ['delete', '==', false]] }),
    countDocuments('classrooms', { where: [...fresh, ['calculate', '==', 'N']] }),
    countMission(user, since),
  ]);
  return { discussions, sessions, ...mission };
}

/** When the company's rewards were last changed. */
export async function readLastRewardChange(company: string): Promise<string | undefined> {
  const [newest] = await readChildren<{ updatetime?: string }>(`rewards_company/${company}`, {
    orderBy: 'updatetime',
    last: 1,
  });
  return newest?.value.updatetime;
}

/** The time of the newest document with these values; undefined when there is none. */
async function readNewest(
  collection: string,
  time: string,
  equal: Readonly<Record<string, unknown>>,
): Promise<string | undefined> {
  const where = Object.entries(equal).map(([field, value]) => [field, '==', value] as const);
  const [newest] = await findDocuments<Record<string, string>>(collection, {
    where,
    orderBy: [[time, 'desc']],
    limit: 1,
  });
  return newest?.data[time];
}

/** When something was last put up in the town hall, for whomever it is. */
export const readNewestPost = (company: string) => readNewest('townhall', 'create_date', { company, delete: false });

/** When the newest session was offered that is still to come or not yet settled. */
export const readNewestSession = (company: string) =>
  readNewest('classrooms', 'create_date', { company, calculate: 'N' });

/** When somebody last signed up for a session of this organiser. */
export const readNewestSignUp = (organiser: string) =>
  readNewest('classrooms_signup', 'signup_date', { create_user: organiser });

/** When a colleague last entered a mission, if that was after a time. */
export async function readEntryOfOthers(company: string, email: string, since: string) {
  // Of two entries after a visit one at most is the user's own.
  const newest = await findDocuments<Entry>(entriesPath, {
    where: [
      ['company', '==', company],
      ['create_date', '>', since],
    ],
    orderBy: [['create_date', 'desc']],
    limit: 2,
  });
  return newest.find(({ data }) => data.create_user !== email)?.data.create_date;
}
