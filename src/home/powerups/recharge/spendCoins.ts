import { sounds } from '#/shared/device/sounds';
import { sendOnce } from '#/shared/records/orders';
import { updateRequest } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import type { CoinTile } from '../coinTiles';

/**
 * Takes the price of a recharge from the shown balance and asks the back end for it. Undefined if the balance does not
 * cover it. Fails when the request is refused; the coins are back by then.
 */
export function spendCoins({ counter, coins }: CoinTile): Promise<void> | undefined {
  const payer = currentUser();
  if (!payer || payer.coin < coins) return undefined;
  sounds.play('spend_coins', { volume: 0.5, stopAfter: 3000 });
  const giveBack = spend('coin', coins);
  const recharge = sendOnce({
    kind: 'recharge',
    about: counter,
    values: (key) => updateRequest(payer.email, key, `recharge${counter}`, {}),
  });
  return recharge.then((fate) => {
    if (fate === 'done') return;
    giveBack();
    throw new Error('The recharge was refused');
  });
}
