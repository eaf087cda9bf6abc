import type { Page } from '#/shared/reading';
import type { Redemption } from '#/shared/records/redemptions';
import type { Group } from '../groups/group';
import { readGroup } from '../groups/records';
import { type Offer, readOffers } from '../records';
import { readRedemptions } from './records';

/** Data for the first rows of the list. Incomplete groups load separately. */
export interface Redeemed {
  own: readonly Redemption[];
  /** Completed groups with which the user has redeemed a reward. */
  complete: readonly Group[];
  /** All rewards by key, including those no longer offered. */
  catalogue: Readonly<Record<string, Offer>>;
}

/** Fetches the list, which has a single page. */
export async function readRedeemed(_: undefined, email: string, company: string): Promise<Page<Redeemed, undefined>> {
  const [offers, own] = await Promise.all([readOffers(company), readRedemptions(email)]);
  const keys = new Set(own.flatMap(({ initiate }) => initiate ?? []));
  const groups = await Promise.all([...keys].map((key) => readGroup(company, key)));
  const catalogue = Object.fromEntries(offers.map((offer) => [offer.key, offer]));
  return { rows: [{ own, complete: groups.filter((group) => group !== undefined), catalogue }] };
}
