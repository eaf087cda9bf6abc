import {
  actionOf,
  calculateGroupSize,
  canPay,
  canTakePart,
  isUsed,
  offerProgress,
  redeemedProgress,
  redeemedStatus,
} from './rules';

const group = { newtype: 'Group Reward' };

test.each([
  [{ coins: 100, gems: 0 }, { coin: 100, gem: 0 }, true],
  [{ coins: 100, gems: 0 }, { coin: 99, gem: 500 }, false],
  [{ coins: 100, gems: 5 }, { coin: 0, gem: 5 }, true],
  [{ coins: 0, gems: 0 }, { coin: 50, gem: 50 }, false],
  [{ coins: 1 }, {}, false],
])('a price of %j can be paid from %j: %s', (price, user, payable) => {
  expect(canPay(price, user)).toBe(payable);
});

test.each([
  [100, [25, 20, 10, 5, 4, 2, 1]],
  [7, [7, 1]],
  [30, [15, 10, 6, 5, 3, 2, 1]],
])('%i coins can be shared by %j', (coins, sizes) => {
  expect(calculateGroupSize(coins)).toEqual(sizes);
});

test.each([
  [{ ...group, coins: 1200 }, 48, true],
  [{ ...group, coins: 1200 }, 47, false],
  [{ ...group, coins: 40, initiate: true }, 39, false],
  [{ coins: 1200 }, 48, false],
])('%j is open to a user with %i coins: %s', (item, coin, open) => {
  expect(canTakePart(item, { coin })).toBe(open);
});

test.each([
  [{}, 'en', 'REDEEM NOW'],
  [{}, 'th', 'แลกของรางวัล'],
  [{ type: 'IS', approval_reward: 'Y' }, 'th', 'REQUEST NOW'],
  [{ ...group, type: 'IS', approval_reward: 'Y' }, 'en', 'INITIATE'],
  [{ ...group, initiate: true, firstname: 'Nina' }, 'th', 'JOIN NINA'],
  [{ ...group, initiate: true, firstname: '' }, 'en', 'INITIATE'],
])('the action of %j in "%s" is called %s', (item, language, text) => {
  expect(actionOf(item, language)).toBe(text);
});

test('a group offer fills with its members', () => {
  expect(offerProgress({ ...group, initiate: true, numspots: 5, users: ['a', 'b'] })).toBe(0.4);
  expect(offerProgress({ ...group, initiate: true, numspots: 5 })).toBe(0);
  expect(offerProgress({ newtype: 'Code' })).toBeUndefined();
});

test.each([
  [{ numspots: 5, users: ['a', 'b', 'c'] }, 0.6, 'IN PROGRESS'],
  [{ numspots: 2, users: { a: 1, b: 1 } }, 1, 'VIEW'],
  [{ numspots: 2, users: ['a'], cancel: true }, 0, 'CANCELED'],
  [{ initiate: 'x' }, 1, 'VIEW'],
  [{}, undefined, 'VIEW'],
])('a redeemed group reward %j is filled by %s and says %s', (redemption, filled, text) => {
  expect(redeemedProgress(group, redemption)).toBe(filled);
  expect(redeemedStatus(group, redemption, 'en')).toBe(text);
});

test('only codes, coupons and gift cards can be marked as used', () => {
  expect(isUsed({ newtype: 'Coupon' }, { mark_used: 'Y' })).toBe(true);
  expect(isUsed(group, { mark_used: 'Y' })).toBe(false);
});
