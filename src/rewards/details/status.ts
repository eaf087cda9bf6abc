import type { Wording } from '#/shared/language';
import type { Redemption } from '#/shared/records/redemptions';
import type { Offer } from '../records';

/** Texts for requests to the manager, by status. */
const decisions: Readonly<Record<string, Wording>> = {
  N: ['Pending Approval', 'รอการอนุมัติ'],
  D: ['Declined', 'ปฏิเสธ'],
  Y: ['Approved', 'อนุมัติ'],
  C: ['Canceled', 'ยกเลิก'],
};

/** English in every language. */
const plain = (text: string): Wording => [text, text];

const cancelled = plain('Cancel');

const isDelivered = ({ status }: Redemption) => Boolean(status) && status !== 'N';

/** Rewards from partners, by kind: returns the status text once delivered, else a falsy value. */
const arrivals: Readonly<Record<string, (redemption: Redemption, reward: Offer) => string | undefined | false>> = {
  Code: ({ code, status }) => Boolean(code || status === 'Y') && 'Approved',
  Coupon: ({ stockid, status }) => Boolean(stockid || status === 'Y') && 'Approved',
  'Gift card': (redemption) => isDelivered(redemption) && 'Shipped',
  Item: (redemption) => isDelivered(redemption) && 'Shipped',
  Donation: (redemption, reward) => isDelivered(redemption) && (reward.success_message || 'Donated'),
};

export const isCompanyReward = ({ type }: Offer): boolean => type === 'IS';

/** Returns the status text of a redemption. */
export function statusOf(reward: Offer, redemption: Redemption): Wording {
  const { approval_reward, status = '' } = redemption;
  const arrival = arrivals[reward.newtype ?? ''];
  if (isCompanyReward(reward)) {
    if (approval_reward) return decisions[status] ?? plain('');
    if (reward.newtype !== 'Donation') return plain('Redeemed');
  } else if (!arrival) return plain('');
  else if (status === 'X') return cancelled;
  return plain(arrival?.(redemption, reward) || 'Processing');
}

export const canCancelRequest = (reward: Offer, { approval_reward, status }: Redemption): boolean =>
  isCompanyReward(reward) && Boolean(approval_reward) && status === 'N';

/** "C": cancelled by the user, "D": declined, "X": cancelled by the back end. */
const gone = ['C', 'D', 'X'];

export const canMarkUsed = ({ newtype = '' }: Offer, { status = '' }: Redemption): boolean =>
  ['Code', 'Coupon', 'Gift card'].includes(newtype) && !gone.includes(status);
