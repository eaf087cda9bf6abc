import { useEffect, useRef } from 'react';
import type { Mission } from '#/shared/battle/records';
import { useRecord } from '#/shared/reading';
import { readLastResult } from '../records';

/** How the last mission has ended: also the one that closes while somebody looks. */
export function useLastResult(company: string | undefined, mission: Mission | null | undefined) {
  const { record, again } = useRecord(readLastResult, company);
  const running = useRef(mission);
  useEffect(() => {
    if (running.current && mission === null) again();
    running.current = mission;
  }, [mission, again]);
  return record;
}
