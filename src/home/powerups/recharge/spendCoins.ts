import { store } from '#/app/store';
import { setCoin } from '#/shared/actions';
import { sounds } from '#/shared/device/sounds';
import { requestUpdate } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import type { CoinTile } from '../coinTiles';

/**
 * Takes the price of a recharge from the shown balance and asks the back end for it. Undefined if the balance does not
 * cover it. Fails when the request is refused; the coins are back by then.
 */
export function spendCoins({ counter, coins }: CoinTile): Promise<void> | undefined {
  const payer = currentUser();
  if (!payer || payer.coin < coins) return undefined;
  sounds.play('spend_coins', { volume: 0.5, stopAfter: 3000 });
  store.dispatch(setCoin(payer.coin - coins));
  return requestUpdate(payer.email, `recharge${counter}`).catch((error: unknown) => {
    const user = currentUser();
    if (user?.email === payer.email) store.dispatch(setCoin(user.coin + coins));
    throw error;
  });
}
