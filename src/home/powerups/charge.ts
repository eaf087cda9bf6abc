import { zoneOf } from '#/shared/time';

/** The counter of a coin power-up as its tile shows it. */
export interface Charge {
  days: number;
  /** The user has just used it, and the record may not know yet. */
  used?: boolean;
}

/** The record has been read. A power-up that was used here stays so until the record knows too. */
export const learned = (shown: Charge, days: number, full: number): Charge =>
  shown.used && days === full ? shown : { days };

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** How long until a power-up is full: it charges by one at each midnight of the user. */
export function remaining(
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
