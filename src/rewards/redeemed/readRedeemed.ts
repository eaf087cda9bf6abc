import type { Page } from '#/shared/reading';
import type { Group } from '../groups/group';
import { readGroup } from '../groups/records';
import { type Offer, readOffers } from '../records';
import { readRedemptions } from './records';
import type { Redemption } from './redemption';

/** What the list shows first, read at one time. Groups that are not complete follow. */
export interface Redeemed {
  own: readonly Redemption[];
  /** The groups with which something was redeemed. */
  complete: readonly Group[];
  /** Also what cannot be had any more, by key. */
  catalogue: Readonly<Record<string, Offer>>;
}

/** The one page of the list; a refresh reads everything anew. */
export async function readRedeemed(_: undefined, email: string, company: string): Promise<Page<Redeemed, undefined>> {
  const [offers, own] = await Promise.all([readOffers(company), readRedemptions(email)]);
  const keys = new Set(own.flatMap(({ initiate }) => initiate ?? []));
  const groups = await Promise.all([...keys].map((key) => readGroup(company, key)));
  const catalogue = Object.fromEntries(offers.map((offer) => [offer.key, offer]));
  return { rows: [{ own, complete: groups.filter((group) => group !== undefined), catalogue }] };
}
