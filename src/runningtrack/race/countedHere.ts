import { readConfig } from '#/app/models/config';
import { deviceDay } from '#/shared/time';

/** What the phone itself has last counted for today. */
export function countedHere(): number {
  const row = readConfig('distanceToday');
  return row?.valuestring === deviceDay() ? row.distance : 0;
}
