import { type SpendEffect, spendEffectOf } from '../store/spendEffects';

/** Returns the animation and sound for a gift: coins if the reward has a price in coins, else gems. */
export function giftEffectOf(coins: number, gems: number): SpendEffect | undefined {
  const spending = spendEffectOf(coins > 0 ? 'coin' : gems, 'low');
  const sound = coins > 0 ? 'sending_gift' : 'sound_gem_redeem';
  return spending && { ...spending, sound, duration: 3000, right: coins > 0 ? 63 : 2 };
}
