import { useEffect } from 'react';
import { readConfig, saveConfig } from '#/app/models/config';
import { useToday } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { useHouseRaces } from '../race/houses';

/**
 * Marks the race as seen. The village announces it again when the user's house changes its rank, or a new month starts.
 */
export function useVillageMarkers(): void {
  const { races, live } = useHouseRaces();
  const house = useUser()?.house_id;
  const today = useToday();
  const rank = races.findIndex((race) => race.house === house) + 1;
  useEffect(() => {
    if (!live) return;
    if (rank > 0 && rank !== readConfig('seenHouseRank')?.value) saveConfig('seenHouseRank', { value: rank });
    else if (today.endsWith('-01')) saveConfig('seenMonthStart', { valuestring: today });
  }, [live, rank, today]);
}
