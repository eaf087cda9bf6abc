import type { UserRow } from '#/app/models';
import { readConfig, saveConfig } from '#/app/models/config';
import { GoogleFitReaderToday, type HealthDays } from '#/shared/health';
import { deviceDay } from '#/shared/time';
import { readLastSeen, timestampOf } from './lastSeen';
import { type Figures, gainedXp, newKilometres, newsOf, type VillageNews } from './news';
import { countBegun, readCountedMetres, readHouseXp } from './records';

/** Resolves to the metres walked, by the device's date. Never resolves if the health data can't be read. */
const readWalked = ({ get_googlefit }: UserRow): Promise<HealthDays['activityList']> =>
  get_googlefit === 'Y'
    ? new Promise((resolve) => GoogleFitReaderToday(({ activityList }) => resolve(activityList)))
    : Promise.resolve({});

interface LastLook {
  since: Date;
  xp: number;
}

async function readFigures(user: UserRow, last: LastLook, walked: number): Promise<{ figures: Figures; xp: number }> {
  const [counted, begun, xp] = await Promise.all([
    walked > 0 ? readCountedMetres(user) : 0,
    countBegun(user, last.since),
    readHouseXp(user),
  ]);
  return { figures: { kilometres: newKilometres(walked, counted), ...begun, xp: gainedXp(xp, last.xp) }, xp };
}

/**
 * Resolves to the village's news since the last check, or undefined at the first one. The check is stored only if
 * everything was read and the caller still wants it, so that the next one repeats what a failed check has missed.
 */
export async function checkActivityFeedNotifications(
  user: UserRow,
  isWanted: () => boolean,
): Promise<VillageNews[] | undefined> {
  const valuestring = timestampOf(Date.now());
  const [last, since] = [readConfig('villageNews')?.value ?? 0, readLastSeen('villageNews')];
  if (!since) {
    saveConfig('villageNews', { valuestring });
    return undefined;
  }
  const walked = (await readWalked(user))[deviceDay()]?.distance ?? 0;
  const { figures, xp } = await readFigures(user, { since: new Date(since), xp: last }, walked);
  if (!isWanted()) return [];
  saveConfig('villageNews', { valuestring, value: xp || last });
  return newsOf(figures);
}
