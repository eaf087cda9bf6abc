import type { Fields } from '../feature';
import type { Currency } from '../records';

/** What a redemption was paid in; a gift tells it apart from its type. */
export const currencyOf = ({ type, gifttype }: Fields): Currency =>
  (type === 'gift' ? gifttype : type) === 'gem' ? 'gem' : 'coin';
