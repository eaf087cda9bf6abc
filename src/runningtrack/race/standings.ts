import { useMemo, useRef } from 'react';
import { type Reading, together, useFollowed } from '#/shared/reading';
import { followValue } from '#/shared/records/database';
import type { Telling } from '#/shared/records/following';
import { type Listed, type Period, standingsPath } from '#/shared/running/records';
import { useUser } from '#/shared/user';
import { countedHere } from './countedHere';
import { type Place, placeIn, withUser } from './place';

type StoredList = Readonly<Record<string, Listed | null>>;

const linesOf = (stored: StoredList | null): Listed[] =>
  Object.values(stored ?? {}).filter((line): line is Listed => Boolean(line?.email));

const followStandings = together((company: string, period: Period, ...[tell, fail]: Telling<Listed[]>): (() => void) =>
  followValue<StoredList>(`${standingsPath(company)}/${period}`, (stored) => tell(linesOf(stored)), fail),
);

/** The company's ranked list of a period, live. Today's always holds the user. */
export function useListed(period: Period): Reading<readonly Listed[]> {
  const user = useUser();
  const { record: list, ...reading } = useFollowed(followStandings, user?.company, period);
  const record = useMemo(
    () => (list && period === 'daily' ? withUser(list, user, countedHere()) : list),
    [list, period, user],
  );
  return { ...reading, record };
}

export const useStandings = (period: Period): readonly Listed[] | undefined => useListed(period).record;

/** Where the user runs in a period. Whoever drops out of the list stays where they were. */
export function usePlace(period: Period): Place | undefined {
  const list = useStandings(period);
  const email = useUser()?.email;
  const latest = useRef<Partial<Record<Period, Place>>>({});
  const place = useMemo(() => list && placeIn(list, email), [list, email]);
  if (place) latest.current[period] = place;
  return place ?? latest.current[period];
}
