import { useEffect } from 'react';
import { saveConfig } from '#/app/models/config';
import type { Entry, Mission } from '#/shared/battle/records';
import { createdAt, useWrittenAt } from '#/shared/time/writtenAt';
import { timestampOf } from '#/shared/village/lastSeen';

/** The user has seen what there is. The village tells of another mission, and of later entries. */
export function useVisit(mission: Mission | null | undefined, entries: readonly Entry[] | undefined): void {
  const writtenAt = useWrittenAt();
  const seen = mission === null || entries !== undefined;
  useEffect(() => {
    if (!seen) return;
    // While nobody knows on whose clock an entry was written, it may seem to come from the future. Then all until there
    // would be old: it is noted anew once that is known.
    const known = (entries ?? []).map((one) => createdAt(one, writtenAt));
    saveConfig('stadiumVisit', {
      key: mission?.mission_id ?? '',
      valuestring: timestampOf(Math.max(Date.now(), ...known)),
    });
  }, [seen, mission, entries, writtenAt]);
}
