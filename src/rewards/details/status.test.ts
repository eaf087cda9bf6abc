import type { Redemption } from '#/shared/records/redemptions';
import { offerOf } from '../records';
import { canCancelRequest, statusOf } from './status';

const needsApproval = { approval_reward: 'Y' };

test.each([
  [{ type: 'IS' }, { ...needsApproval, status: 'N' }, 'Pending Approval'],
  [{ type: 'IS' }, { ...needsApproval, status: 'C' }, 'Canceled'],
  [{ type: 'IS' }, { ...needsApproval, status: 'X' }, ''],
  [{ type: 'IS', newtype: 'Item' }, { status: 'N' }, 'Redeemed'],
  [{ type: 'IS', newtype: 'Donation' }, { status: 'N' }, 'Processing'],
  [{ type: 'IS', newtype: 'Donation' }, { status: 'Y' }, 'Donated'],
  [{ newtype: 'Donation', success_message: 'Planted' }, { status: 'Y' }, 'Planted'],
  [{ newtype: 'Code' }, { status: 'N' }, 'Processing'],
  [{ newtype: 'Code' }, { status: 'N', code: 'A1' }, 'Approved'],
  [{ newtype: 'Code' }, { status: 'X', code: 'A1' }, 'Cancel'],
  [{ newtype: 'Coupon' }, { status: 'N', stockid: '' }, 'Processing'],
  [{ newtype: 'Item' }, { status: 'sent' }, 'Shipped'],
  [{ newtype: 'Gift card' }, {}, 'Processing'],
  [{ newtype: 'Else' }, { status: 'X' }, ''],
])('%j with %j is "%s"', (reward, fields, text) => {
  const redemption: Redemption = { key: 'k', reward: 'r', ...fields };
  expect(statusOf(offerOf('r', reward), redemption)[0]).toBe(text);
  expect(canCancelRequest(offerOf('r', reward), redemption)).toBe(text === 'Pending Approval');
});
