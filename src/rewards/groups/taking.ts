import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import type { Ending } from '../payment/purchase';
import { type Beginning, beginGroup, joinGroup, memberOf } from './records';

/** Shows the share as paid while the place is taken: what did not come about costs nothing. */
async function payShare(share: number, take: () => Promise<boolean>): Promise<Ending> {
  const giveBack = spend('coin', share);
  try {
    if (await take()) return 'done';
    giveBack();
    return 'sold out';
  } catch (error) {
    giveBack();
    throw error;
  }
}

/** A place in a colleague's group; paid only by whoever has got it. "sold out" when there is none for the user. */
export async function takePlace(key: string, share: number): Promise<Ending> {
  const user = currentUser();
  if (!user || user.coin < share) return 'unpaid';
  return payShare(share, () => joinGroup(user.company, key, memberOf(user)));
}

/** The first place of a group of one's own. */
export async function takeFirstPlace(group: Beginning): Promise<Ending> {
  const user = currentUser();
  const share = group.coins / group.numspots;
  if (!user || user.coin < share) return 'unpaid';
  return payShare(share, () => beginGroup(user, group).then(() => true));
}
