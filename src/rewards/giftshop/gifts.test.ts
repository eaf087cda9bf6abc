import { companyOf } from '#/shared/company/company';
import { offerOf } from '../records';
import { giftsOf, isUsableBy } from './gifts';

const company = companyOf({ instant_reward: 'Y', instant_reward_price: 200 });
const live = { status: 'Y', gift: true, starton: '01/01/2026 00:00', endon: '31/12/2026 23:59' };
const shop = { company, stock: { ready: true }, rates: {}, now: new Date(2026, 5, 1) };
const code = { ...live, newtype: 'Code', price: 100 };

test.each([
  ['partner', { ...code, provider: 'Shop' }, true],
  ['own', { ...code, provider: 'Brevola' }, false],
  ['ready', { ...code, provider: 'Brevola' }, true],
  ['ready', { ...code, price: 0 }, true],
  ['partner', { ...code, price: 101, provider: 'Shop' }, false],
  ['ready', { ...code, newtype: 'Item' }, false],
])('%s %j is delivered at once: %s', (key, entry, instant) => {
  expect(giftsOf([offerOf(key, entry)], shop)).toEqual([expect.objectContaining({ instant })]);
});

test('gifts for gems come after those for coins; rewards that are no gifts are missing', () => {
  const entries = { both: { gems: 1, coins: 5 }, dear: { coins: 90 }, cheap: { coins: 10 }, none: { gift: false } };
  const offers = Object.entries(entries).map(([key, entry]) => offerOf(key, { ...live, ...entry }));
  expect(giftsOf(offers, shop).map(({ key }) => key)).toEqual(['cheap', 'dear', 'both']);
});

test.each([
  [{}, { country: 'MY' }, true],
  [{ country: 'MY' }, { country: 'MY' }, true],
  [{ country: 'TH' }, {}, true],
  [{ country: 'MY' }, {}, false],
])('a reward with %j suits a colleague with %j: %s', (entry, colleague, fits) => {
  expect(isUsableBy(offerOf('a', entry), colleague, company)).toBe(fits);
});
