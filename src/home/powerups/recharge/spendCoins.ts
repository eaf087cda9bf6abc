import { sounds } from '#/shared/device/sounds';
import { recharge } from '#/shared/powerUps';
import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import type { CoinTile } from '../coinTiles';

/**
 * Recharges a power-up for coins. Price and charge are shown at once, until the back end has handled the request or
 * refused it. Returns false if the balance does not cover the price.
 */
export function spendCoins({ coins, counter }: CoinTile): boolean {
  const payer = currentUser();
  if (!payer || payer.coin < coins) return false;
  sounds.play('spend_coins', { volume: 0.5, stopAfter: 3000 });
  spend('coin', coins, recharge(payer.email, counter));
  return true;
}
