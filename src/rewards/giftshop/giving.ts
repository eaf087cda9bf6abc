import { type Spending, spendingOf } from '../store/spendings';

/** What leaves the balance for a present, by the reward's prices: coins if it has any. */
export function givingOf(coins: number, gems: number): Spending | undefined {
  const spending = spendingOf(coins > 0 ? 'coin' : gems, 'low');
  const sound = coins > 0 ? 'sending_gift' : 'sound_gem_redeem';
  return spending && { ...spending, sound, lasts: 3000, right: coins > 0 ? 63 : 2 };
}
