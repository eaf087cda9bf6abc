import { usePages, useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import type { Group } from '../groups/group';
import { readIncompleteGroups } from '../groups/records';
import { useLateRows } from '../parts/useLateRows';
import { type Redeemed, readRedeemed } from './readRedeemed';
import { byTime, groupRowFor, type Redemption } from './redemption';

const none: Redeemed = { own: [], complete: [], catalogue: {} };

/** What the user has redeemed, and the groups that the user is in. */
export function useRedeemed() {
  const { email = '', company } = useUser() ?? {};
  const pages = usePages(readRedeemed, email, company);
  const { own, complete, catalogue } = pages.rows[0] ?? none;
  const { record, ...reading } = useRecord(readIncompleteGroups, company);
  // One that was read earlier may be complete by now.
  const others = record?.filter(({ key }) => !complete.some((group) => group.key === key));
  const rowsOf = (groups: readonly Group[]) => groups.flatMap((group) => groupRowFor(group, email) ?? []);
  const known = (rows: readonly Redemption[]) => rows.filter(({ reward }) => catalogue[reward]);
  const [list, see] = useLateRows(
    { ...pages, rows: known([...rowsOf(complete), ...own]).toSorted(byTime) },
    { ...reading, record: others && known(rowsOf(others)) },
    byTime,
  );
  return { list, see, own: pages.rows[0]?.own, groups: [...complete, ...(others ?? [])], catalogue };
}
