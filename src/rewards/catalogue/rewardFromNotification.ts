import { findCompany } from '#/shared/company/record';
import { deviceKeys } from '#/shared/device/keys';
import { currentUser } from '#/shared/user';
import { readOffer } from '../records';
import { type CatalogueRow, sortOf } from './offers';

const KEY = 'notificationData';

/** The reward that a notification has named, whatever its state; each notification counts once. */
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
    console.warn('The notification names no reward', error);
    return undefined;
  }
}
