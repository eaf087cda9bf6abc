import type { Currency } from '#/shared/common/currencies';
import { type Customer, canPay } from '#/shared/common/rewards/rules';
import { numberOr } from '#/shared/records/numberOr';
import type { CatalogueEntry } from '#/shared/records/redemptions';

/** Returns the price of one unit. 0 if the reward has no price in this currency. */
export const priceIn = (currency: Currency, { coins, gems }: Pick<CatalogueEntry, 'coins' | 'gems'>): number =>
  numberOr(0, currency === 'coin' ? coins : gems);

/**
 * Returns coins if the balance covers one unit, else gems. The button shows this currency, so it must match the
 * payment.
 */
export function currencyFor(reward: CatalogueEntry, customer: Customer): Currency {
  const covers = (currency: Currency) => {
    const price = priceIn(currency, reward);
    return price > 0 && price <= (customer[currency] ?? 0);
  };
  if (covers('coin')) return 'coin';
  return covers('gem') || priceIn('coin', reward) === 0 ? 'gem' : 'coin';
}

const isCounted = ({ promotion }: CatalogueEntry) => promotion === 'Y';

/** Number of units left. */
export const unitsLeft = (reward: CatalogueEntry): number =>
  isCounted(reward) ? Math.max(0, numberOr(0, reward.qty) - numberOr(0, reward.used)) : Number.POSITIVE_INFINITY;

export const isAvailable = (reward: CatalogueEntry, customer: Customer): boolean =>
  canPay(reward, customer) && unitsLeft(reward) > 0;

/** Largest number of units that the balance and the stock allow. */
export const maxUnits = (reward: CatalogueEntry, currency: Currency, customer: Customer): number =>
  Math.min(unitsLeft(reward), Math.floor((customer[currency] ?? 0) / priceIn(currency, reward)));

/** Whether the user's manager has to approve the reward. */
export const needsApproval = ({ type, approval_reward }: CatalogueEntry): boolean =>
  type === 'IS' && approval_reward === 'Y';
