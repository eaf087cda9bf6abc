import { usePages, useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { readOpenGroups } from '../groups/records';
import { useLateRows } from '../parts/useLateRows';
import { bySort, type CatalogueRow, groupsFor } from './offers';
import { readCatalogue } from './readCatalogue';
import { useLiveStock } from './useLiveStock';

/** Returns the rewards and groups for the catalogue, and the opened reward with its current stock. */
export function useCatalogue(opened: CatalogueRow | undefined) {
  const { email = '', company } = useUser() ?? {};
  const pages = usePages(readCatalogue, company);
  const { rows, reward } = useLiveStock(company, pages.rows, opened);
  const { record, ...query } = useRecord(readOpenGroups, company);
  const groups = record && groupsFor(record, rows, email);
  const [list, markSeen] = useLateRows({ ...pages, rows }, { ...query, record: groups }, bySort);
  return { list, markSeen, reward };
}
