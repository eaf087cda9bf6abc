import { isSendersCopy, type Redemption as Shown } from '#/shared/common/rewards/rules';
import { initialOf } from '#/shared/language/names';
import { numberOr } from '#/shared/records/numberOr';
import { type Group, isOpenGroup, shareOf } from '../groups/group';
import type { Offer } from '../records';

/** Something that the user has redeemed, given, been given or joined. */
export interface Redemption extends Shown {
  key: string;
  reward: string;
  company?: string;
  type?: string;
  gifttype?: string;
  /** Coins or gems spent. */
  qty?: number | string;
  updated?: string;
  refund?: boolean;
  /** Key of the group that it was redeemed with. */
  initiate?: string;
  /** A manager decides about it. */
  approval_reward?: unknown;
  code?: string;
  stockid?: string;
  response?: { virtualCard?: { voucherLink?: string } };
  error?: string;
  showdialog_error?: boolean;
  /** Of a group, one share. */
  coins?: number;
  firstname?: string;
}

/** "@Nina K"; a single name stands alone. */
export function receiverName(name = ''): string {
  const [first = '', second] = name.trim().split(/\s+/);
  return first && `@${[first, initialOf(second)].filter(Boolean).join(' ')}`;
}

/** A group of which the user is a member, as long as nothing else tells of it. */
export function groupRowFor(group: Group, email: string): Redemption | undefined {
  const isIn = group.users.some((user) => user.email === email);
  const isRedeemed = group.status === 'close' && group.email === email && !group.cancel;
  return isIn && !isRedeemed ? groupRow(group) : undefined;
}

export const groupRow = (group: Group): Redemption => {
  const { key, reward, company, email, firstname, numspots, users, cancel, status = 'N', createdate } = group;
  const told = { key, reward, company, email, firstname, numspots, users, cancel, status };
  return { ...told, user: email, type: 'coin', coins: shareOf(group), updated: createdate };
};

export const canCancelGroup = ({ email, status, cancel }: Redemption, own: string): boolean =>
  email === own && isOpenGroup({ status, cancel: Boolean(cancel) });

const isGroupRow = ({ numspots }: Redemption): boolean => Boolean(numspots);

export interface Summary {
  count: number;
  coins: number;
  gems: number;
}

/** What the user has paid for, and how much. Presents count for whoever gave them. */
export function summaryOf(rows: readonly Redemption[], catalogue: Readonly<Record<string, Offer>>): Summary {
  const paid = rows.filter((row) => !isGroupRow(row) && (row.type !== 'gift' || isSendersCopy(row)));
  const spent = (currency: string) =>
    paid
      .filter(({ type, gifttype }) => (type === 'gift' ? gifttype : type) === currency)
      .reduce((sum, { qty }) => sum + numberOr(0, qty), 0);
  return { count: paid.filter(({ reward }) => catalogue[reward]).length, coins: spent('coin'), gems: spent('gem') };
}

/** Newest first; equals keep their order. */
export const byTime = (a: Redemption, b: Redemption): number => {
  const [one = '', other = ''] = [a.updated, b.updated];
  return one < other ? 1 : one > other ? -1 : 0;
};
