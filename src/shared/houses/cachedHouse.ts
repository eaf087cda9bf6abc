import { models, type Row } from '#/app/models';
import { parseJson } from '#/shared/parseJson';
import { currentUser } from '#/shared/user';
import { houseOf } from './table';

type KeptHouse = Row<'house'>;

/** Returns what a page last showed of a house, until the current record has loaded. */
export const cachedHouse = (house_id: string): KeptHouse | undefined =>
  models.get('house', houseOf(house_id)?.row ?? 0);

export function cacheHouse(company: string, house_id: string, values: Partial<Omit<KeptHouse, 'id'>>): void {
  const house = houseOf(house_id);
  // A user of another company may have signed in meanwhile.
  if (!house || currentUser()?.company !== company) return;
  models.tryWrite(() => models.upsert('house', { id: house.row, ...values }), 'Error on creation house');
}

/** Parses a list that is stored as JSON. Returns an empty one if the text is missing or damaged. */
export function parseList<T>(text: string | null | undefined): T[] {
  const list = parseJson(text);
  return Array.isArray(list) ? list : [];
}
