import type { UserRow } from '#/app/models';
import { readCompany } from '#/shared/company';
import { type PrizeKey, prizeOf } from './prizes';
import { readPowerUps } from './records';

/** What a passed level brings. */
export interface Round {
  /** What the wheel will stop at; nothing where there is no wheel. */
  prize?: PrizeKey;
}

export async function drawRound(user: UserRow): Promise<Round> {
  const [{ house_village, timezone }, powerUps] = await Promise.all([
    readCompany(),
    readPowerUps(user.email).catch(() => null),
  ]);
  if (!house_village) return {};
  const number = Math.floor(100 * Math.random()) + 1;
  return { prize: prizeOf(number, { powerUps, timezone, now: new Date() }) };
}
