import type { Mission } from '#/shared/battle/records';
import { countdown } from '#/shared/battle/week';
import { useCompany } from '#/shared/company';
import { userTime } from '#/shared/time';
import { useClock } from '#/shared/time/clock';

/** What is left until the mission closes, which it does where the company is; empty until it is known whether one runs. */
export function useCountdown(mission: Mission | null | undefined): string {
  const { timezone } = useCompany();
  return useClock(() => (mission === undefined ? '' : countdown(userTime(timezone), mission?.createdate)));
}
