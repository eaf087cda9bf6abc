import { useEffect, useMemo, useState } from 'react';
import { followChildren } from '#/shared/records/database';
import { cataloguePath, type Entry } from '../records';
import type { Row } from './offers';

type Counts = Pick<Entry, 'qty' | 'used' | 'totaldonation'>;

/** What has been redeemed since the rows were read, by anybody: `newest` puts it into every row of its reward. */
export function useShelves(company: string | undefined) {
  const [news, setNews] = useState<Readonly<Record<string, Counts>>>({});
  useEffect(() => {
    if (!company) return undefined;
    return followChildren(cataloguePath(company), {
      changed(key, entry) {
        const { qty, used, totaldonation } = entry as Entry;
        setNews((known) => ({ ...known, [key]: { qty, used, totaldonation } }));
      },
    });
  }, [company]);
  const newest = useMemo(
    () =>
      (row: Row): Row =>
        news[row.key] ? { ...row, ...news[row.key] } : row,
    [news],
  );
  /** Shows at once what the user has given. */
  const learn = (key: string, counts: Counts) =>
    setNews((known) => ({ ...known, [key]: { ...known[key], ...counts } }));
  return { newest, learn };
}
