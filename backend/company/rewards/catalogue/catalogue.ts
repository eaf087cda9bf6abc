import { dayjs } from '#/shared/time';
import type { Cloud, Feature, Fields } from '../../feature';
import { timeOf } from '../../records';
import { type Offer, offers, SOLD_OUT_AT_PARTNER, tags } from './offers';

const DATE_FORMAT = 'DD/MM/YYYY HH:mm';

/** Creates a catalogue entry. Each offer has a different date of its last change. */
function entryOf(cloud: Cloud, offer: Offer, index: number): Fields {
  const { key, kind, own, stock, name, text } = offer;
  const now = dayjs(cloud.now());
  const changed = now.subtract(2 + ((index * 7) % 50), 'day');
  return {
    status: 'Y',
    type: own ? 'IS' : 'OS',
    newtype: kind,
    reward: name[1],
    reward_en: name[0],
    description: text[1],
    description_en: text[0],
    coins: offer.coins ?? 0,
    gems: offer.gems ?? 0,
    price: offer.price,
    reward_currency: 'THB',
    starton: changed.startOf('day').format(DATE_FORMAT),
    endon: now.add(1, 'year').format(DATE_FORMAT),
    filepath: `images/rewards/${offer.picture ?? key}.png`,
    tag: offer.tags.map((tag) => Object.keys(tags).indexOf(tag)),
    provider: own ? 'Brevola' : 'Corner Street Partners',
    updatetime: timeOf(cloud, { company: 'demo' }, changed.toDate()),
    ...(stock && { promotion: 'Y', qty: stock[0], used: stock[1] }),
    ...(own === 'ask' && { approval_reward: 'Y' }),
    ...(offer.gift && { gift: true }),
    ...(offer.sizes && { sizeoptions: offer.sizes }),
    ...(offer.donated && { totaldonation: offer.donated }),
    ...(offer.thanks && { success_message: offer.thanks }),
    ...(offer.country && { country: offer.country }),
  };
}

/** The catalogue of the demo company's rewards store. */
export const catalogue: Feature = {
  name: 'catalogue',
  seed(cloud) {
    const entries = offers.map((offer, index) => [offer.key, entryOf(cloud, offer, index)]);
    cloud.set('rewards_company/demo', Object.fromEntries(entries));
    const inStock = offers.filter(({ kind, key }) => ['Code', 'Coupon'].includes(kind) && key !== SOLD_OUT_AT_PARTNER);
    cloud.set('stock', Object.fromEntries(inStock.map(({ key }) => [key, true])));
    cloud.set(
      'rewards_tag',
      Object.values(tags).map(([name, name_th]) => ({ name, name_th })),
    );
    cloud.set('currency', [
      { currency: 'THB', symbol: '฿' },
      { currency: 'MYR', symbol: 'RM' },
      { currency: 'BRL', symbol: 'R$' },
      { currency: 'GBP', symbol: '£' },
      { currency: 'USD', symbol: '$' },
    ]);
  },
};
