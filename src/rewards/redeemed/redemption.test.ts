import type { Redemption } from '#/shared/records/redemptions';
import type { Group } from '../groups/group';
import { offerOf } from '../records';
import { canCancelGroup, groupRow, groupRowFor, receiverName, summaryOf } from './redemption';

const group: Group = {
  key: 'g',
  reward: 'pizza',
  coins: 100,
  company: 'c',
  email: 'ann',
  numspots: 4,
  users: [{ email: 'ann' }, { email: 'bo' }],
};

test.each([
  ['the starter', {}, 'ann', true, true],
  ['a member', {}, 'bo', true, false],
  ['nobody else', {}, 'cy', false, false],
  ['the starter of a cancelled group', { cancel: true }, 'ann', true, false],
  ['the starter of a complete group', { status: 'close' }, 'ann', false, false],
  ['a member of a complete group', { status: 'close' }, 'bo', true, false],
])('%s', (_, change, email, sees, cancels) => {
  const changed = { ...group, ...change };
  expect(groupRowFor(changed, email) !== undefined).toBe(sees);
  expect(canCancelGroup(groupRow(changed), email)).toBe(cancels);
});

test('gifts count for their sender; groups and refunds do not count', () => {
  const own = { user: 'ann', email: 'ann', reward: 'toy' };
  const rows: Redemption[] = [
    { ...own, key: '1', type: 'coin', qty: 30 },
    { ...own, key: '2', type: 'gem', qty: '2' },
    { ...own, key: '3', type: 'gift', gifttype: 'coin', qty: 5 },
    { ...own, key: '4', type: 'gift', gifttype: 'coin', qty: 50, user: 'bo' },
    { ...own, key: '5', type: 'coin', qty: 7, reward: 'gone' },
    { ...own, key: '6', type: 'coin', qty: 0, status: 'X' },
    groupRow({ ...group, reward: 'toy' }),
  ];
  expect(summaryOf(rows, { toy: offerOf('toy', {}) })).toEqual({ count: 4, coins: 42, gems: 2 });
});

test.each([
  ['Ploy Wongsakul', '@Ploy W'],
  ['Xyz ', '@Xyz'],
  ['', ''],
])('the receiver "%s" shows as "%s"', (name, shown) => {
  expect(receiverName(name)).toBe(shown);
});
