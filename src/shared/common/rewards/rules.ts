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
  /** "Y": the company must approve each request. */
  approval_reward?: string;
  /** "Group Reward", "Code", "Coupon", "Gift card" and others. */
  newtype?: string;
  /** Set once a colleague has started the group; `firstname` is that colleague's. */
  initiate?: unknown;
  firstname?: string;
  /** Number of members that the group needs. */
  numspots?: number;
  users?: Members;
}

/** A redeemed reward, or a gift. */
export interface Redemption {
  /** "gift" if it was sent to a colleague. */
  type?: string;
  /** E-mail address of the user who has this copy. */
  email?: string;
  /** E-mail address of the user who redeemed or sent it. */
  user?: string;
  user_gift?: string;
  /** "X" once it was cancelled. */
  status?: string;
  /** Set once the user has marked it as used. */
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

const isAffordable = (balance = 0, price = 0) => price > 0 && price <= balance;

/** Whether the user can pay the price in coins or the one in gems. */
export const canPay = ({ coins, gems }: Reward, { coin, gem }: Customer): boolean =>
  isAffordable(coin, coins) || isAffordable(gem, gems);

export const isGroup = ({ newtype }: Reward): boolean => newtype === 'Group Reward';

const MAX_GROUP_SIZE = 25;

/** Group sizes, up to 25, that divide a price into equal shares of whole coins, largest first. */
export const calculateGroupSize = (coins: number): number[] =>
  Array.from({ length: Math.min(MAX_GROUP_SIZE, coins) }, (_, index) => index + 1)
    .filter((size) => coins % size === 0)
    .toReversed();

/** Whether the user can afford to take part. In a group that nobody has started, the smallest share is enough. */
export function canTakePart(item: Reward, user: Customer): boolean {
  const price = numberOr(0, item.coins);
  const [size = 1] = isGroup(item) && !item.initiate ? calculateGroupSize(price) : [];
  return canPay({ ...item, coins: price / size }, user);
}

/** Label of the action on a catalogue card. */
export function actionOf(item: Reward, language?: string): string {
  if (isGroup(item)) return item.initiate && item.firstname ? `JOIN ${item.firstname.toUpperCase()}` : 'INITIATE';
  if (item.type === 'IS' && item.approval_reward === 'Y') return 'REQUEST NOW';
  return language === 'th' ? 'แลกของรางวัล' : 'REDEEM NOW';
}

const count = (members: Members | undefined) => Object.keys(members ?? {}).length;

const groupFilled = ({ numspots = 0, users }: Reward | Redemption) =>
  numspots > 0 ? Math.min(1, count(users) / numspots) : 0;

/** Filled share of a group offer; undefined for other rewards. */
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

/** Whether this is the sender's copy of a gift. It can't be opened. */
export const isSendersCopy = ({ type, email, user }: Redemption): boolean => type === 'gift' && email === user;

export const isUsed = ({ newtype = '' }: Reward, { mark_used }: Redemption): boolean =>
  Boolean(mark_used) && ['Code', 'Coupon', 'Gift card'].includes(newtype);
