import { readConfig, saveConfig } from '#/app/models/config';
import type { RunningDay } from '#/shared/running/records';
import { deviceDay } from '#/shared/time';

/** What the phone itself has last known of today. */
export function readLocalDistance(): number {
  const row = readConfig('distanceToday');
  return row?.valuestring === deviceDay() ? row.distance : 0;
}

export const saveLocalDistance = ({ date, distance, booster_distance = 0 }: RunningDay): void =>
  saveConfig('distanceToday', { distance, distance_want: booster_distance, valuestring: date });
