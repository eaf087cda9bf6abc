import { useEffect } from 'react';
import { saveConfig } from '#/app/models/config';
import type { Entry, Mission } from '#/shared/battle/records';
import { createdAt, useWrittenAt } from '#/shared/time/writtenAt';
import { timestampOf } from '#/shared/village/lastSeen';

/** Stores the running mission and the time of its newest entry as seen. The village shows notices for newer ones. */
export function useVisit(mission: Mission | null | undefined, entries: readonly Entry[] | undefined): void {
  const writtenAt = useWrittenAt();
  const seen = mission === null || entries !== undefined;
  useEffect(() => {
    if (!seen) return;
    // Until an author's time zone is known, their entry can seem to lie in the future, and the saved time would hide
    // newer entries. This effect runs again, and corrects it, once the zone is known.
    const known = (entries ?? []).map((one) => createdAt(one, writtenAt));
    saveConfig('stadiumVisit', {
      key: mission?.mission_id ?? '',
      valuestring: timestampOf(Math.max(Date.now(), ...known)),
    });
  }, [seen, mission, entries, writtenAt]);
}
