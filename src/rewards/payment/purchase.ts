import type { UserRow } from '#/app/models';
import { analytics } from '#/shared/device/analytics';
import { bangkokTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import { within } from '#/shared/within';
import { type Offer, readOffer } from '../records';
import { type Currency, isRequest, left, priceIn } from './price';
import { putBack, requestReward, takeOne } from './records';

/** "unpaid": the balance no longer covers it, and nothing has happened. */
export type Ending = 'done' | 'sold out' | 'failed' | 'unpaid';

const SECONDS_FOR_STOCK = 5;

const warn = (what: string) => (error: unknown) => console.warn(what, error);

/** Takes the price at once and sends what it is for. What does not arrive costs nothing. */
async function pay(currency: Currency, amount: number, send: () => Promise<boolean>): Promise<Ending> {
  const giveBack = spend(currency, amount);
  try {
    // What had been sent before is paid already.
    if (!(await send())) giveBack();
    return 'done';
  } catch (error) {
    warn('The reward was not redeemed')(error);
    giveBack();
    return 'failed';
  }
}

const covers = (currency: Currency, amount: number): boolean =>
  amount > 0 && (currentUser()?.[currency] ?? 0) >= amount;

/** What the user had chosen when the hold ended; nothing changes it afterwards. */
export interface Order {
  reward: Offer;
  currency: Currency;
  units: number;
  size?: string;
  note: string;
}

async function leftNow({ promotion, key }: Offer, { company }: UserRow): Promise<number> {
  if (promotion !== 'Y') return Number.POSITIVE_INFINITY;
  const entry = await within(SECONDS_FOR_STOCK, () => readOffer(company, key));
  return entry ? left(entry) : 0;
}

/** Redeems a reward of the catalogue. Goes on to its end whatever closes meanwhile. */
export async function redeem({ reward, currency, units, size, note }: Order): Promise<Ending> {
  const user = currentUser();
  if (!user) return 'unpaid';
  const { email, company } = user;
  analytics.event('AllRewards', { company, user: email, page: 'RedeemReward', item: reward.key });
  try {
    if ((await leftNow(reward, user)) < units) return 'sold out';
  } catch (error) {
    warn('The stock was not read')(error);
    return 'failed';
  }
  const price = priceIn(currency, reward);
  if (!covers(currency, price * units)) return 'unpaid';
  const order = {
    user: email,
    reward: reward.key,
    company,
    status: 'N',
    type: currency,
    [currency]: price,
    qty: units,
    note: isRequest(reward) ? note : '',
    selectsize: size,
  };
  return pay(currency, price * units, () => requestReward(order, bangkokTime()));
}

/** Buys one and takes it off the shelf, where only so many are: for the gift shop and the older screen. */
export async function buyOne(
  { key, ...reward }: Offer,
  currency: Currency,
  send: (price: number) => Promise<boolean>,
): Promise<Ending> {
  const company = currentUser()?.company ?? '';
  const price = priceIn(currency, reward);
  if (!covers(currency, price)) return 'unpaid';
  const isCounted = reward.promotion === 'Y';
  try {
    if (isCounted && (await takeOne(company, key)) === 'sold out') return 'sold out';
  } catch (error) {
    warn('The reward was not taken')(error);
    return 'failed';
  }
  const ending = await pay(currency, price, () => send(price));
  if (ending === 'failed' && isCounted) putBack(company, key).catch(warn('The reward was not put back'));
  return ending;
}
