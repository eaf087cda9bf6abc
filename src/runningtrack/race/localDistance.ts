import { readConfig, saveConfig } from '#/app/models/config';
import type { RunningDay } from '#/shared/running/records';
import { deviceDay } from '#/shared/time';

/** Returns the user's distance of today as last stored on this device. */
export function readLocalDistance(): number {
  const row = readConfig('distanceToday');
  return row?.valuestring === deviceDay() ? row.distance : 0;
}

export const saveLocalDistance = ({ date, distance, booster_distance = 0 }: RunningDay): void =>
  saveConfig('distanceToday', { distance, distance_want: booster_distance, valuestring: date });
