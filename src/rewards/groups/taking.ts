import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import type { Ending } from '../payment/purchase';
import { type Beginning, beginGroup, joinGroup, memberOf } from './records';

/** A place in a colleague's group; paid only by whoever has got it. "sold out" when there is none for the user. */
export async function takePlace(key: string, share: number): Promise<Ending> {
  const user = currentUser();
  if (!user || user.coin < share) return 'unpaid';
  if (!(await joinGroup(user.company, key, memberOf(user)))) return 'sold out';
  spend('coin', share);
  return 'done';
}

/** The first place of a group of one's own. */
export async function takeFirstPlace(group: Beginning): Promise<Ending> {
  const user = currentUser();
  const share = group.coins / group.numspots;
  if (!user || user.coin < share) return 'unpaid';
  const giveBack = spend('coin', share);
  try {
    await beginGroup(user, group);
    return 'done';
  } catch (error) {
    giveBack();
    throw error;
  }
}
