import { cachedHouse, cacheHouse, parseList } from '#/shared/houses/cachedHouse';
import { type HouseUpdate, readHouseUpdates } from '#/shared/houses/records';
import { deviceDay, momentOf } from '#/shared/time';

export interface ListedUpdate extends HouseUpdate {
  id: string;
}

type Page = Awaited<ReturnType<typeof readHouseUpdates>>;

/** Reads a page of updates about what members have earned for their house, and caches the first page. */
export async function readUpdates(next: Page['next'], company: string, house_id: string) {
  const page = await readHouseUpdates(company, house_id, next);
  const rows = page.rows.map(({ id, data }): ListedUpdate => ({ ...data, id }));
  if (!next) cacheHouse(company, house_id, { house_update: JSON.stringify(rows) });
  return { rows, next: page.next };
}

/** Returns the date of an update on the reader's device. */
export const dayOf = ({ update, timezone }: ListedUpdate, companysZone: number): string =>
  deviceDay(momentOf(update, timezone ?? companysZone));

export const cachedUpdates = (house_id: string): ListedUpdate[] => parseList(cachedHouse(house_id)?.house_update);

/** Returns the ids of the updates since the last visit, oldest first. `seen` is the time of the newest one then. */
export const newUpdates = (updates: readonly ListedUpdate[], seen: string): string[] =>
  updates
    .filter(({ update }) => update > seen)
    .map(({ id }) => id)
    .reverse();
