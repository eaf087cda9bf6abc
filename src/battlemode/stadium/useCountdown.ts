import type { Mission } from '#/shared/battle/records';
import { countdown } from '#/shared/battle/week';
import { useCompany } from '#/shared/company';
import { userTime } from '#/shared/time';
import { useClock } from '#/shared/time/clock';

/**
 * Returns the time until the mission closes, in the company's time zone. Empty until it is known whether a mission is
 * running.
 */
export function useCountdown(mission: Mission | null | undefined): string {
  const { timezone } = useCompany();
  return useClock(() => (mission === undefined ? '' : countdown(userTime(timezone), mission?.createdate)));
}
