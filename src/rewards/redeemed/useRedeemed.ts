import { usePages, useRecord } from '#/shared/reading';
import type { Redemption } from '#/shared/records/redemptions';
import { useUser } from '#/shared/user';
import type { Group } from '../groups/group';
import { readIncompleteGroups } from '../groups/records';
import { useLateRows } from '../parts/useLateRows';
import { type Redeemed, readRedeemed } from './readRedeemed';
import { byTime, groupRowFor } from './redemption';

const none: Redeemed = { own: [], complete: [], catalogue: {} };

/** Returns the rows of the user's redemptions and groups. */
export function useRedeemed() {
  const { email = '', company } = useUser() ?? {};
  const pages = usePages(readRedeemed, email, company);
  const { own, complete, catalogue } = pages.rows[0] ?? none;
  const { record, ...query } = useRecord(readIncompleteGroups, company);
  // A group may have been completed between the two requests.
  const others = record?.filter(({ key }) => !complete.some((group) => group.key === key));
  const rowsOf = (groups: readonly Group[]) => groups.flatMap((group) => groupRowFor(group, email) ?? []);
  const known = (rows: readonly Redemption[]) => rows.filter(({ reward }) => catalogue[reward]);
  const [list, markSeen] = useLateRows(
    { ...pages, rows: known([...rowsOf(complete), ...own]).toSorted(byTime) },
    { ...query, record: others && known(rowsOf(others)) },
    byTime,
  );
  return { list, markSeen, own: pages.rows[0]?.own, groups: [...complete, ...(others ?? [])], catalogue };
}
