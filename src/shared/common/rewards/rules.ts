import { numberOr } from '#/shared/records/numberOr';

/** A reward as the store lists it. */
export interface Reward {
  reward?: string;
  reward_en?: string;
  description?: string;
  description_en?: string;
  /** Descriptions by language code. */
  descriptions?: Readonly<Record<string, string>>;
  img?: string;
  coins?: number;
  gems?: number;
  /** Delivered at once. */
  instant?: boolean;
  /** "IS" for a reward of the company itself. */
  type?: string;
  approval_reward?: string;
  newtype?: string;
  /** A group offer that somebody has started, and that person. */
  initiate?: unknown;
  firstname?: string;
  numspots?: number;
  users?: Members;
}

/** What was redeemed, or given to somebody. */
export interface Redemption {
  type?: string;
  /** Whose copy this is. */
  email?: string;
  /** Who redeemed or sent it. */
  user?: string;
  user_gift?: string;
  status?: string;
  mark_used?: unknown;
  numspots?: number;
  users?: Members;
  initiate?: unknown;
  cancel?: unknown;
}

type Members = readonly unknown[] | Readonly<Record<string, unknown>> | null;

export interface Customer {
  coin?: number;
  gem?: number;
  language?: string;
}

const covers = (balance = 0, price = 0) => price > 0 && price <= balance;

/** One of the two prices is enough. */
export const canPay = ({ coins, gems }: Reward, { coin, gem }: Customer): boolean =>
  covers(coin, coins) || covers(gem, gems);

export const isGroup = ({ newtype }: Reward): boolean => newtype === 'Group Reward';

const LARGEST = 25;

/** Into how many equal parts of whole coins a price can be divided, largest first. */
export const calculateGroupSize = (coins: number): number[] =>
  Array.from({ length: Math.min(LARGEST, coins) }, (_, index) => index + 1)
    .filter((size) => coins % size === 0)
    .toReversed();

/** Whether the user can take part in it: in a group that nobody has begun, the smallest share is enough. */
export function canTakePart(item: Reward, user: Customer): boolean {
  const price = numberOr(0, item.coins);
  const [size = 1] = isGroup(item) && !item.initiate ? calculateGroupSize(price) : [];
  return canPay({ ...item, coins: price / size }, user);
}

/** What a tap on a reward of the catalogue leads to. */
export function actionOf(item: Reward, language?: string): string {
  if (isGroup(item)) return item.initiate && item.firstname ? `JOIN ${item.firstname.toUpperCase()}` : 'INITIATE';
  if (item.type === 'IS' && item.approval_reward === 'Y') return 'REQUEST NOW';
  return language === 'th' ? 'แลกของรางวัล' : 'REDEEM NOW';
}

const count = (members: Members | undefined) => Object.keys(members ?? {}).length;

const groupFilled = ({ numspots = 0, users }: Reward | Redemption) =>
  numspots > 0 ? Math.min(1, count(users) / numspots) : 0;

/** The filled share of a group offer; undefined where no group is formed. */
export const offerProgress = (item: Reward): number | undefined =>
  isGroup(item) ? (item.initiate ? groupFilled(item) : 0) : undefined;

/** The filled share of a redeemed group reward; undefined where no bar shows. */
export function redeemedProgress(item: Reward, redemption: Redemption): number | undefined {
  if (!isGroup(item)) return undefined;
  if (redemption.initiate) return 1;
  if (redemption.cancel) return 0;
  return (redemption.numspots ?? 0) > 0 ? groupFilled(redemption) : undefined;
}

export function redeemedStatus(item: Reward, redemption: Redemption, language?: string): string {
  if (isGroup(item) && redemption.cancel) return 'CANCELED';
  if (isGroup(item) && (redemption.numspots ?? 0) > count(redemption.users)) return 'IN PROGRESS';
  return language === 'th' ? 'ดูรายละเอียด' : 'VIEW';
}

/** The sender keeps a copy of a gift, to look at only. */
export const isSendersCopy = ({ type, email, user }: Redemption): boolean => type === 'gift' && email === user;

export const isUsed = ({ newtype = '' }: Reward, { mark_used }: Redemption): boolean =>
  Boolean(mark_used) && ['Code', 'Coupon', 'Gift card'].includes(newtype);
