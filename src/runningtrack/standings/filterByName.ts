import type { RankedRunner } from '#/shared/running/records';

/** Filters rows by a part of the name, ignoring case. */
export function filterByName(rows: readonly RankedRunner[], text: string): readonly RankedRunner[] {
  const searchText = text.trim().toLowerCase();
  return searchText === '' ? rows : rows.filter(({ name }) => name?.toLowerCase().includes(searchText));
}
