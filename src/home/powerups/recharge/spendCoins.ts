import { sounds } from '#/shared/device/sounds';
import { recharge } from '#/shared/recharge';
import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import type { CoinTile } from '../coinTiles';

/**
 * Takes the price of a recharge from the shown balance and asks the back end for it. Undefined if the balance does not
 * cover it. Fails when the request is refused; the coins are back by then.
 */
export function spendCoins(tile: CoinTile): Promise<void> | undefined {
  const { coins } = tile;
  const payer = currentUser();
  if (!payer || payer.coin < coins) return undefined;
  sounds.play('spend_coins', { volume: 0.5, stopAfter: 3000 });
  const giveBack = spend('coin', coins);
  return recharge(payer.email, tile).catch((error: unknown) => {
    giveBack();
    throw error;
  });
}
