import { signInAs } from '#/app/models/testUser';
import { held as values } from '#/shared/records/testDatabase';
import { held } from '#/shared/records/testDocuments';
import { giveCoins } from './records';

jest.mock('#/shared/records/database', () => jest.requireActual('#/shared/records/testDatabase'));
jest.mock('#/shared/records/documents', () => jest.requireActual('#/shared/records/testDocuments'));

const gifts = () =>
  [...held]
    .filter(([path]) => path.startsWith('classrooms_gift/'))
    .map(([, { class_id, coin, members }]) => ({ class_id, coin, members }));

test.each([
  ['an administrator after the session', 'admin', 'Y', 'done'],
  ['an administrator before it is settled', 'admin', 'N', 'refused'],
  ['somebody who is an administrator on this phone alone', 'user', 'Y', 'refused'],
  ['somebody without a type', undefined, 'Y', 'refused'],
])('coins from %s', async (_, user_type, calculate, fate) => {
  const giver = signInAs({ user_type: 'admin' });
  held.clear();
  held.set('classrooms/s', { company: 'x', calculate });
  values.set('users/a@x||com', { email: giver.email, user_type });
  const gift = { session: 's', coin: 3, emails: ['b@x.com', 'c@x.com'] };
  expect(await giveCoins(gift, giver)).toBe(fate);
  const members = [{ email: 'b@x.com' }, { email: 'c@x.com' }];
  expect(gifts()).toEqual(fate === 'done' ? [{ class_id: 's', coin: 3, members }] : []);
});

test('a session that is gone gives nothing', async () => {
  const giver = signInAs();
  held.clear();
  values.set('users/a@x||com', { email: giver.email, user_type: 'admin' });
  expect(await giveCoins({ session: 's', coin: 3, emails: ['b@x.com'] }, giver)).toBe('refused');
  expect(held.size).toBe(0);
});
