import type { HostedProps } from '../hosted';

/** Chooses the days of the holiday. */
export function HolidayDates(_: HostedProps) {
  return null;
}
