import { cachedHouse, cacheHouse, parseList } from '#/shared/houses/cachedHouse';
import { type HouseUpdate, readHouseUpdates } from '#/shared/houses/records';
import { deviceDay, momentOf } from '#/shared/time';

export interface ListedUpdate extends HouseUpdate {
  id: string;
}

type Page = Awaited<ReturnType<typeof readHouseUpdates>>;

/** A page of what a house's members have earned; the phone keeps the first. */
export async function readUpdates(next: Page['next'], company: string, house_id: string) {
  const page = await readHouseUpdates(company, house_id, next);
  const rows = page.rows.map(({ id, data }): ListedUpdate => ({ ...data, id }));
  if (!next) cacheHouse(company, house_id, { house_update: JSON.stringify(rows) });
  return { rows, next: page.next };
}

/** The day of an update where the reader is. */
export const dayOf = ({ update, timezone }: ListedUpdate, companysZone: number): string =>
  deviceDay(momentOf(update, timezone ?? companysZone));

export const cachedUpdates = (house_id: string): ListedUpdate[] => parseList(cachedHouse(house_id)?.house_update);

/** The updates that came since the newest one of the last visit, oldest first. */
export const newUpdates = (updates: readonly ListedUpdate[], seen: string): string[] =>
  updates
    .filter(({ update }) => update > seen)
    .map(({ id }) => id)
    .reverse();
