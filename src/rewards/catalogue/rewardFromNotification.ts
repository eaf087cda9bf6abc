import { findCompany } from '#/shared/company/record';
import { deviceKeys } from '#/shared/device/keys';
import { currentUser } from '#/shared/user';
import { readOffer } from '../records';
import { type CatalogueRow, sortOf } from './offers';

const KEY = 'notificationData';

/**
 * Returns the reward of the notification that has opened the app, whatever the reward's state, and forgets the
 * notification.
 */
export async function rewardFromNotification(): Promise<CatalogueRow | undefined> {
  const user = currentUser();
  const stored = await deviceKeys.read(KEY);
  if (!stored || !user) return undefined;
  await deviceKeys.remove(KEY);
  try {
    const { type, value } = JSON.parse(stored) as { type?: unknown; value?: unknown };
    if (type !== 'reward' || typeof value !== 'string' || !value) return undefined;
    const [reward, company] = await Promise.all([readOffer(user.company, value), findCompany(user.company)]);
    const isHere = !reward?.country || reward.country === (user.country || company.country);
    return reward && isHere ? { ...reward, instant: false, sort: sortOf(reward) } : undefined;
  } catch (error) {
    console.warn('Failed to read the reward of a notification', error);
    return undefined;
  }
}
