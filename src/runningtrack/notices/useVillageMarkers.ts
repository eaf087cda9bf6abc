import { useEffect } from 'react';
import { readConfig, saveConfig } from '#/app/models/config';
import { useToday } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { useHouseRaces } from '../race/houses';

/** Whoever has seen the race hears of it in the village again when their house changes its place, or with a new month. */
export function useVillageMarkers(): void {
  const { races, live } = useHouseRaces();
  const house = useUser()?.house_id;
  const today = useToday();
  const place = races.findIndex((race) => race.house === house) + 1;
  useEffect(() => {
    if (!live) return;
    if (place > 0 && place !== readConfig('seenHouseRank')?.value) saveConfig('seenHouseRank', { value: place });
    else if (today.endsWith('-01')) saveConfig('seenMonthStart', { valuestring: today });
  }, [live, place, today]);
}
