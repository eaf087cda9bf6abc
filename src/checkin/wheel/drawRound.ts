import type { UserRow } from '#/app/models';
import { readCompany } from '#/shared/company';
import { inTime } from '#/shared/within';
import { type PrizeKey, prizeOf } from './prizes';
import { readPowerUps } from './records';

/** What a passed level brings. */
export interface Round {
  /** What the wheel will stop at; nothing where there is no wheel. */
  prize?: PrizeKey;
}

/** Counters that nobody can read are not full. */
const COUNTERS_SECONDS = 4;

export async function drawRound(user: UserRow): Promise<Round> {
  const [{ house_village, timezone }, powerUps] = await Promise.all([
    readCompany(),
    inTime(COUNTERS_SECONDS, readPowerUps(user.email)),
  ]);
  if (!house_village) return {};
  const number = Math.floor(100 * Math.random()) + 1;
  return { prize: prizeOf(number, { powerUps: powerUps ?? null, timezone, now: new Date() }) };
}
