import { type Company, readCompany } from '#/shared/company';
import type { Page } from '#/shared/reading';
import { numberOr } from '#/shared/records/numberOr';
import { askService } from '#/shared/services/askService';
import { currentUser } from '#/shared/user';
import { within } from '#/shared/within';
import { readGroups } from '../groups/records';
import { type Entry, readOffers } from '../records';
import { foreignCurrencies, groupsFor, offersFor, type Rates, type Row } from './offers';

/** The whole list waits for the rates, and counts as failed after ten seconds. */
const SECONDS = 5;

/** A currency whose rate nobody tells hides nothing. */
async function rateOf(from: string, to: string): Promise<number> {
  try {
    const question = `zubo/exchagerate/${from}/${to}/1` as const;
    const { conversion_rate } = await within(SECONDS, () => askService<{ conversion_rate?: unknown }>(question));
    return numberOr(0, conversion_rate);
  } catch (error) {
    console.warn(`Failed to fetch exchange rate for ${from}`, error);
    return 0;
  }
}

export async function readRates(entries: readonly Entry[], company: Company): Promise<Rates> {
  const currencies = foreignCurrencies(entries, company);
  const rates = await Promise.all(currencies.map((from) => rateOf(from, company.billing_currency ?? '')));
  return Object.fromEntries(currencies.map((currency, index) => [currency, rates[index] ?? 0]));
}

/** Rewards without a price come last; equals keep their order. */
const bySort = (a: Row, b: Row) => (a.sort === b.sort ? 0 : a.sort - b.sort);

/** Everything that the user may redeem or join now, cheap things first. */
export async function readCatalogue(_: undefined, key: string): Promise<Page<Row, undefined>> {
  const [company, offers, groups] = await Promise.all([readCompany(), readOffers(key, 'status', 'Y'), readGroups(key)]);
  const { email = '', country } = currentUser() ?? {};
  const rates = await readRates(offers, company);
  const rows = offersFor(offers, { company, country: country || company.country, rates, now: new Date() });
  return { rows: [...rows, ...groupsFor(groups, rows, email)].toSorted(bySort) };
}
