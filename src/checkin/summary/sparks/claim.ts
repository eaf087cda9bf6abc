import { currentUser } from '#/shared/user';
import { earn } from '#/shared/user/balances';
import { claimReward } from './records';
import type { SkillPlan } from './spark';

/** By then the coins have flown up to the balance. */
const FLIGHT = 1000;

/** Asks for the coins of a finished plan, one for each lesson. False when the cloud refuses. */
export async function claimCoins({ id, total }: SkillPlan): Promise<boolean> {
  const before = currentUser();
  const flight = new Promise((resolve) => setTimeout(resolve, FLIGHT));
  try {
    await claimReward(id, total);
  } catch (error) {
    console.warn('The reward was not claimed', error);
    return false;
  }
  await flight;
  const now = currentUser();
  // The back end may have been quicker.
  if (now?.email === before?.email && now?.coin === before?.coin) earn('coin', total);
  return true;
}
