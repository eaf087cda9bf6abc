import { useMemo, useRef } from 'react';
import { together, useFollowed } from '#/shared/reading';
import { followValue } from '#/shared/records/database';
import type { Telling } from '#/shared/records/following';
import { type Listed, type Period, standingsPath } from '#/shared/running/records';
import { useUser } from '#/shared/user';
import { type Place, placeIn, withUser } from './place';

type StoredList = Readonly<Record<string, Listed | null>>;

const linesOf = (stored: StoredList | null): Listed[] =>
  Object.values(stored ?? {}).filter((line): line is Listed => Boolean(line?.email));

const followStandings = together((company: string, period: Period, ...[tell, fail]: Telling<Listed[]>): (() => void) =>
  followValue<StoredList>(`${standingsPath(company)}/${period}`, (stored) => tell(linesOf(stored)), fail),
);

/** The company's ranked list of a period, live. Today's always holds the user. */
export function useStandings(period: Period): readonly Listed[] | undefined {
  const user = useUser();
  const { record } = useFollowed(followStandings, user?.company, period);
  return useMemo(() => (record && period === 'daily' ? withUser(record, user) : record), [record, period, user]);
}

/** Where the user runs in a period. Whoever drops out of the list stays where they were. */
export function usePlace(period: Period): Place | undefined {
  const list = useStandings(period);
  const email = useUser()?.email;
  const latest = useRef<Partial<Record<Period, Place>>>({});
  const place = useMemo(() => list && placeIn(list, email), [list, email]);
  if (place) latest.current[period] = place;
  return place ?? latest.current[period];
}
