import type { Page } from '#/shared/reading';
import type { Group } from '../groups/group';
import { readGroups } from '../groups/records';
import { type Offer, readOffers } from '../records';
import { readRedemptions } from './records';
import { byTime, type Redemption, rowOfGroup } from './redemption';

/** All that the list shows, read at one time. */
export interface Redeemed {
  rows: Redemption[];
  groups: readonly Group[];
  /** Also what cannot be had any more, by key. */
  catalogue: Readonly<Record<string, Offer>>;
}

/** The one page of the list; a refresh reads everything anew. */
export async function readRedeemed(_: undefined, email: string, company: string): Promise<Page<Redeemed, undefined>> {
  const [offers, groups, own] = await Promise.all([readOffers(company), readGroups(company), readRedemptions(email)]);
  const catalogue = Object.fromEntries(offers.map((offer) => [offer.key, offer]));
  const joined = groups.flatMap((group) => (catalogue[group.reward] && rowOfGroup(group, email)) || []);
  return { rows: [{ rows: [...joined, ...own].toSorted(byTime), groups, catalogue }] };
}
