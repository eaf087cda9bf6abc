import type { UserRow } from '#/app/models';
import { readConfig, saveConfig } from '#/app/models/config';
import { GoogleFitReaderToday, type HealthDays } from '#/shared/health';
import { countDocuments, type DocumentQuery, findDocuments, readDocument } from '#/shared/records/documents';
import { numberOr } from '#/shared/records/numberOr';
import { deviceDay, userDay, userTime } from '#/shared/time';
import { type Figures, gainedXp, newKilometres, newsOf, type VillageNews } from './news';

type Where = NonNullable<DocumentQuery['where']>;

/** Metres by the device's day. No answer comes from a phone that keeps its health data to itself. */
const readWalked = ({ get_googlefit }: UserRow): Promise<HealthDays['activityList']> =>
  get_googlefit === 'Y'
    ? new Promise((resolve) => GoogleFitReaderToday(({ activityList }) => resolve(activityList)))
    : Promise.resolve({});

async function readKilometres({ email, timezone }: UserRow, walked: number): Promise<number> {
  if (walked === 0) return 0;
  const counted = await readDocument(`running_track_day/${email}-${userDay(timezone)}`);
  return newKilometres(walked, numberOr(0, counted?.distance_main));
}

async function readMission({ company, email }: UserRow, since: string) {
  const [mission] = await findDocuments(`mission_company/${company}/mission`, {
    where: [['active', '==', true]],
    limit: 1,
  });
  const id = mission?.data.mission_id;
  if (!id) return { missionEntries: 0, missionVotes: 0 };
  const mine: Where = [
    ['company', '==', company],
    ['mission_id', '==', id],
  ];
  const [missionEntries, missionVotes] = await Promise.all([
    countDocuments('mission_users', { where: [...mine, ['create_date', '>', since]] }),
    countDocuments(`mission_users/${id}-${email}/vote`, { where: [['createdate', '>', since]] }).catch((error) => {
      console.warn('Error checking mission votes:', error);
      return 0;
    }),
  ]);
  return { missionEntries, missionVotes };
}

const readXp = async ({ company, house_id }: UserRow): Promise<number> =>
  house_id ? numberOr(0, (await readDocument(`houses/${company}${house_id}`))?.xp) : 0;

interface LastLook {
  time: string;
  xp: number;
}

async function readFigures(user: UserRow, last: LastLook, walked: number): Promise<{ figures: Figures; xp: number }> {
  const fresh: Where = [
    ['company', '==', user.company],
    ['create_date', '>', last.time],
  ];
  const [kilometres, discussions, sessions, mission, xp] = await Promise.all([
    readKilometres(user, walked),
    countDocuments('townhall', { where: [...fresh, ['delete', '==', false]] }),
    countDocuments('classrooms', { where: [...fresh, ['calculate', '==', 'N']] }),
    readMission(user, last.time),
    readXp(user),
  ]);
  return { figures: { kilometres, discussions, sessions, ...mission, xp: gainedXp(xp, last.xp) }, xp };
}

/**
 * What has happened in the village since the last look; undefined at the very first one. A look counts only once
 * everything has been read and is still wanted: what a failed one would have told comes with the next.
 */
export async function checkActivityFeedNotifications(
  user: UserRow,
  isWanted: () => boolean,
): Promise<VillageNews[] | undefined> {
  const valuestring = userTime(user.timezone);
  const last = readConfig('villageNews');
  if (!last?.valuestring) {
    saveConfig('villageNews', { valuestring });
    return undefined;
  }
  const walked = (await readWalked(user))[deviceDay()]?.distance ?? 0;
  const { figures, xp } = await readFigures(user, { time: last.valuestring, xp: last.value }, walked);
  if (!isWanted()) return [];
  saveConfig('villageNews', { valuestring, value: xp || last.value });
  return newsOf(figures);
}
