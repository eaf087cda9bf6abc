import type { UserRow } from '#/app/models';
import type { Ending } from '#/questions/page/moveOn';
import { type PrizeKey, prizeOf } from './prizes';
import { readCompany, readPowerUps } from './records';

/** What a passed level brings. */
export interface Round {
  /** What the wheel will stop at; nothing where there is no wheel. */
  prize?: PrizeKey;
  /** What follows the day's last question, if the cloud has told. */
  ending?: Ending;
}

export async function drawRound(user: UserRow): Promise<Round> {
  const [company, powerUps] = await Promise.all([
    readCompany(user.company),
    readPowerUps(user.email).catch(() => null),
  ]);
  const ending = company?.spark === 'Y' ? 'spark' : 'quizend';
  if (company?.house_village !== 'Y') return { ending };
  const number = Math.floor(100 * Math.random()) + 1;
  return { ending, prize: prizeOf(number, { powerUps, timezone: company.timezone, now: new Date() }) };
}
