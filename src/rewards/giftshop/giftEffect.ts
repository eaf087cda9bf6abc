import { type SpendEffect, spendEffectOf } from '../store/spendEffects';

/** What leaves the balance for a present, by the reward's prices: coins if it has any. */
export function giftEffectOf(coins: number, gems: number): SpendEffect | undefined {
  const spending = spendEffectOf(coins > 0 ? 'coin' : gems, 'low');
  const sound = coins > 0 ? 'sending_gift' : 'sound_gem_redeem';
  return spending && { ...spending, sound, duration: 3000, right: coins > 0 ? 63 : 2 };
}
