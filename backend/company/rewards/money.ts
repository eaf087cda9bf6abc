import type { Cloud, Fields } from '../feature';
import { numberOf, userOf, userPath } from '../records';

export type Currency = 'coin' | 'gem';

/** What a redemption was paid in; a gift tells it apart from its type. */
export const currencyOf = ({ type, gifttype }: Fields): Currency =>
  (type === 'gift' ? gifttype : type) === 'gem' ? 'gem' : 'coin';

/** Takes a price from a balance. False, and nothing taken, when the balance does not cover it. */
export function charge(cloud: Cloud, email: unknown, currency: Currency, amount: number): boolean {
  const user = userOf(cloud, email);
  const balance = numberOf(user?.[currency]);
  if (!user || !(amount > 0) || balance < amount) return false;
  cloud.set(`${userPath(user.email)}/${currency}`, balance - amount);
  return true;
}
