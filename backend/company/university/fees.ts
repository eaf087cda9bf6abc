import type { Cloud, Fields } from '../feature';
import { charge, emailKey, numberOf, pay, userOf } from '../records';

/** What each guest has paid for a session, for as long as it can be given back. */
const feePath = (session: string, email: string): string => `session_fees/${session}/${emailKey(email)}`;

export const priceOf = ({ class_price }: Fields): number => Math.max(0, Math.trunc(numberOf(class_price)));

/** Notes a fee that was paid before the demo began. */
export const storeFee = (cloud: Cloud, session: string, email: string, fee: number): void =>
  cloud.set(feePath(session, email), fee);

export const hasPaid = (cloud: Cloud, session: string, email: string): boolean =>
  cloud.get<number>(feePath(session, email)) !== null;

/** False, and nothing taken, when the guest cannot pay. */
export function takeFee(cloud: Cloud, session: string, email: string, price: number): boolean {
  if (!userOf(cloud, email) || (price > 0 && !charge(cloud, email, 'coin', price))) return false;
  storeFee(cloud, session, email, price);
  return true;
}

export function returnFee(cloud: Cloud, session: string, email: string): void {
  const fee = cloud.get<number>(feePath(session, email));
  if (fee === null) return;
  cloud.remove(feePath(session, email));
  pay(cloud, email, 'coin', fee);
}

/** The session was held: its guests get nothing back any more. Whoever gave up their place at the last moment still does. */
export function finaliseFees(cloud: Cloud, session: string, guests: readonly { email: string }[]): void {
  for (const { email } of guests) cloud.remove(feePath(session, email));
}
