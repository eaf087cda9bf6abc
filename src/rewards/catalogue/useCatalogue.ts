import { usePages, useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { readOpenGroups } from '../groups/records';
import { useLateRows } from '../parts/useLateRows';
import { bySort, type CatalogueRow, groupsFor } from './offers';
import { readCatalogue } from './readCatalogue';
import { useLiveStock } from './useLiveStock';

/** What the user may redeem now, and the groups that they may join; also the reward that is `opened`, as it is by now. */
export function useCatalogue(opened: CatalogueRow | undefined) {
  const { email = '', company } = useUser() ?? {};
  const pages = usePages(readCatalogue, company);
  const { rows, reward } = useLiveStock(company, pages.rows, opened);
  const { record, ...reading } = useRecord(readOpenGroups, company);
  const groups = record && groupsFor(record, rows, email);
  const [list, see] = useLateRows({ ...pages, rows }, { ...reading, record: groups }, bySort);
  return { list, see, reward };
}
