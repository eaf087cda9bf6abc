import { useEffect } from 'react';
import { saveConfig } from '#/app/models/config';
import type { Entry, Mission } from '#/shared/battle/records';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';

/** The village tells of missions and entries that are later than this. Colleagues farther east write later times. */
export const seenUntil = (now: string, mission: Mission | null, entries: readonly Entry[]): string =>
  [mission?.createdate ?? '', ...entries.map(({ create_date }) => create_date)].reduce(
    (latest, time) => (time > latest ? time : latest),
    now,
  );

/** The user has seen what there is. */
export function useVisit(mission: Mission | null | undefined, entries: readonly Entry[] | undefined): void {
  const seen = mission === null || entries !== undefined;
  useEffect(() => {
    if (!seen) return;
    const now = userTime(currentUser()?.timezone);
    saveConfig('stadiumVisit', { valuestring: seenUntil(now, mission ?? null, entries ?? []) });
  }, [seen, mission, entries]);
}
