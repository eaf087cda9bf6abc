import { companyOf } from '#/shared/company/company';
import type { Group } from '../groups/group';
import { offerOf } from '../records';
import { groupsFor, isOnOffer, isWithinWallet, offersFor, sortOf, withTag } from './offers';

const now = new Date(2026, 2, 4, 12, 0, 0);
const always = { starton: '01/01/2026 00:00', endon: '31/12/2026 23:59' };
const visitor = { company: companyOf(null), country: 'TH', rates: {}, now };
const after = (seconds: number) => new Date(now.getTime() + seconds * 1000);

test.each([
  [{ starton: '04/03/2026 12:00', endon: '05/03/2026 00:00' }, after(-60), false],
  [{ starton: '04/03/2026 12:00', endon: '05/03/2026 00:00' }, after(-30), true],
  [{ starton: '01/03/2026 12:00', endon: '04/03/2026 12:00' }, after(30), true],
  [{ starton: '01/03/2026 12:00', endon: '04/03/2026 12:00' }, after(60), false],
  [{ starton: '2026-03-01', endon: '05/03/2026 00:00' }, now, false],
  [{ starton: '01/03/2026 12:00' }, now, false],
])('an offer of %j at %s shows: %s', (window, at, shows) => {
  expect(isOnOffer(window, at)).toBe(shows);
});

test.each([
  [{}, true],
  [{ country: 'TH' }, true],
  [{ country: 'MY' }, false],
  [{ disabled: 'Y' }, false],
  [{ status_master: 'N' }, false],
])('a reward with %j shows in Thailand: %s', (fields, shows) => {
  expect(offersFor([offerOf('a', { ...always, ...fields })], visitor)).toHaveLength(shows ? 1 : 0);
});

test.each([
  [{ reward_currency: 'THB', price: '100' }, true],
  [{ reward_currency: 'THB', price: 150 }, false],
  [{ reward_currency: 'USD', price: 2 }, true],
  [{ reward_currency: 'USD', price: 4 }, false],
  [{ reward_currency: 'XXX', price: 4000 }, true],
])('a company with 100 baht shows %j: %s', (entry, shows) => {
  const company = companyOf({
    balance_based_view: 'Y',
    wallet_multiple: 'Y',
    wallet: { THB: 100 },
    billing_currency: 'THB',
  });
  expect(isWithinWallet(entry, company, { USD: 30 })).toBe(shows);
});

test('gems come after coins, and rewards without a price last', () => {
  expect([{ coins: 400 }, { coins: 5, gems: 1 }, { gems: 2 }, {}].map(sortOf)).toEqual([
    400,
    50_000,
    100_000,
    Infinity,
  ]);
});

test('a colleague’s open group shows at the price of one place', () => {
  const rows = offersFor([offerOf('pizza', { ...always, coins: 300, tag: ['2', 5] })], visitor);
  const group: Group = {
    key: 'g',
    reward: 'pizza',
    coins: 300,
    company: 'c',
    email: 'bo',
    numspots: 3,
    users: [{ email: 'bo' }],
  };
  const shown = (change: Partial<Group>) => groupsFor([{ ...group, ...change }], rows, 'ann');
  expect(shown({})).toEqual([expect.objectContaining({ coins: 100, sort: 100, initiate_key: 'g', key: 'pizza' })]);
  for (const hidden of [
    { reward: 'x' },
    { email: 'ann' },
    { users: [{ email: 'ann' }] },
    { status: 'close' },
    { cancel: true },
  ])
    expect(shown(hidden)).toEqual([]);
  expect(withTag(rows, 2)).toHaveLength(1);
  expect(withTag(rows, 3)).toHaveLength(0);
});
