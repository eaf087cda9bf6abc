import { zoneOf } from '#/shared/time';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** Returns how long a power-up still has to charge: it gains one at each midnight in the user's time zone. */
export function chargeTimeLeft(
  { days, full }: { days: number; full: number },
  timezone: number | undefined,
  now = Date.now(),
): string {
  const sinceMidnight = (now + zoneOf(timezone) * 60 * MINUTE) % DAY;
  const minutes = Math.floor((DAY - sinceMidnight) / MINUTE);
  const wholeDays = full - 1 - days;
  const time = `${Math.floor(minutes / 60)} hours ${minutes % 60} min remaining`;
  return wholeDays > 0 ? `${wholeDays} days ${time}` : time;
}
