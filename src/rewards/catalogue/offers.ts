import type { Company } from '#/shared/company';
import { numberOr } from '#/shared/records/numberOr';
import type { CatalogueEntry } from '#/shared/records/redemptions';
import { dayjs } from '#/shared/time';
import type { Group } from '../groups/group';
import { isOpenGroup, shareOf } from '../groups/group';
import type { Offer } from '../records';

/** A row of the catalogue: a reward, or a colleague's group that has places left. */
export interface CatalogueRow extends Offer {
  instant: boolean;
  /** Sort value: cheap rewards first, and coins before gems. */
  sort: number;
  /** Key of the group, if the row is one. */
  initiate_key?: string;
  lastname?: string;
}

/** Unique id of a row: a reward and its groups have the same `key`. */
export const idOf = ({ initiate_key, key }: CatalogueRow): string => initiate_key ?? key;

const WINDOW = 'DD/MM/YYYY HH:mm';
const GEM_IN_COINS = 50_000;

/** Whether the offer is valid now. Both minutes are included, in the device's time zone. */
export function isOnOffer({ starton, endon }: CatalogueEntry, now: Date): boolean {
  const minutesSince = (time: string | undefined) => dayjs(now).diff(dayjs(time ?? '', WINDOW, true), 'minute');
  return minutesSince(starton) >= 0 && minutesSince(endon) <= 0;
}

/** Exchange rates to the company's billing currency, by currency. */
export type Rates = Readonly<Record<string, number>>;

const walletOf = (company: Company): Readonly<Record<string, number>> =>
  company.wallet_multiple ? company.wallet : { [company.billing_currency ?? '']: company.instant_reward_price };

/** Returns the currencies of rewards' prices, without those in which the company has a balance. */
export function foreignCurrencies(entries: readonly CatalogueEntry[], company: Company): string[] {
  if (!company.balance_based_view) return [];
  const wallet = walletOf(company);
  const used = entries.flatMap(({ reward_currency, price }) => (reward_currency && price ? [reward_currency] : []));
  return [...new Set(used)].filter((currency) => !wallet[currency]);
}

/** Whether the company's balance covers the reward. Some companies hide rewards that it doesn't cover. */
export function isWithinWallet(
  { reward_currency = '', price }: CatalogueEntry,
  company: Company,
  rates: Rates,
): boolean {
  if (!company.balance_based_view) return true;
  const wallet = walletOf(company);
  const cost = numberOr(0, price);
  const own = wallet[reward_currency];
  if (own) return cost <= own;
  const billing = wallet[company.billing_currency ?? ''];
  return !billing || (rates[reward_currency] ?? 0) * cost <= billing;
}

const isInstant = ({ newtype = '', price }: CatalogueEntry, company: Company): boolean => {
  const cost = numberOr(0, price);
  const isSent = newtype === 'Code' || newtype === 'Coupon';
  return company.instant_reward && isSent && cost > 0 && company.instant_reward_price >= 2 * cost;
};

export function sortOf({ coins, gems }: CatalogueEntry): number {
  const [inCoins, inGems] = [numberOr(0, coins), numberOr(0, gems)];
  return inGems * GEM_IN_COINS || inCoins || Number.POSITIVE_INFINITY;
}

/** Rewards without a price come last. Comparing them by subtraction would return NaN. */
export const bySort = (a: CatalogueRow, b: CatalogueRow): number => (a.sort === b.sort ? 0 : a.sort - b.sort);

interface Visitor {
  company: Company;
  country: string;
  rates: Rates;
  now: Date;
}

/** Returns the rewards that the user may redeem now. */
export const offersFor = (offers: readonly Offer[], { company, country, rates, now }: Visitor): CatalogueRow[] =>
  offers
    .filter((offer) => {
      const isHere = !offer.country || offer.country === country;
      const isLive = offer.status_master !== 'N' && offer.disabled !== 'Y';
      return isLive && isHere && isWithinWallet(offer, company, rates) && isOnOffer(offer, now);
    })
    .map((offer) => ({ ...offer, instant: isInstant(offer, company), sort: sortOf(offer) }));

/** Returns the groups of colleagues that the user can join, with the price of one place. */
export const groupsFor = (groups: readonly Group[], rows: readonly CatalogueRow[], email: string): CatalogueRow[] =>
  groups.flatMap((group) => {
    const row = rows.find(({ key }) => key === group.reward);
    const isIn = group.email === email || group.users.some((user) => user.email === email);
    if (!row || isIn || !isOpenGroup(group)) return [];
    const { firstname, lastname, numspots, users } = group;
    const share = shareOf(group);
    return {
      ...row,
      firstname,
      lastname,
      numspots,
      users,
      initiate: true,
      initiate_key: group.key,
      coins: share,
      sort: share,
    };
  });

/** Filters the rewards by tag, if there is one. */
export const withTag = (rows: readonly CatalogueRow[], tag: number | undefined): readonly CatalogueRow[] =>
  tag === undefined ? rows : rows.filter((row) => Object.values(row.tag ?? {}).some((one) => Number(one) === tag));
