import { useEffect } from 'react';
import { saveConfig } from '#/app/models/config';
import type { Entry, Mission } from '#/shared/battle/records';
import { createdAt, useWrittenAt } from '#/shared/time/written';
import { markOf } from '#/shared/village/markers';
import { openedAt } from '#/shared/village/records';

/** The user has seen what there is. The village tells of later missions and entries. */
export function useVisit(mission: Mission | null | undefined, entries: readonly Entry[] | undefined): void {
  const writtenAt = useWrittenAt();
  const seen = mission === null || entries !== undefined;
  useEffect(() => {
    if (!seen) return;
    // While nobody knows on whose clock an entry was written, it may seem to come from the future. Then all until there
    // would be old: it is noted anew once that is known.
    const known = [...(mission ? [openedAt(mission)] : []), ...(entries ?? []).map((one) => createdAt(one, writtenAt))];
    saveConfig('stadiumVisit', { valuestring: markOf(Math.max(Date.now(), ...known)) });
  }, [seen, mission, entries, writtenAt]);
}
