import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { setAllUsers } from '#/shared/actions';
import { writtenAt } from './writtenAt';

jest.mock('#/shared/company/record', () => ({ currentCompany: () => ({ timezone: 8 }) }));

const person = (email: string, timezone?: number | string) => ({ email, timezone });
const hour = (moment: number) => new Date(moment).toISOString().slice(11, 13);

beforeEach(() => {
  signInAs({ email: 'me', timezone: 3 });
  store.dispatch(setAllUsers({ me: person('me', 3), ann: person('ann', '-5'), ben: person('ben') }));
});

test.each([
  ['names its time zone', 'ann', 0, '09'],
  ['has no time zone, but whose author has one', 'ann', undefined, '14'],
  ['is by a user without one, who gets the company’s', 'ben', undefined, '01'],
  ['is by a user who has left, who gets the company’s', 'cat', undefined, '01'],
])('the moment of a record that %s', (_, author, timezone, expected) => {
  expect(hour(writtenAt('2026-03-04 09:00:00', author, timezone))).toBe(expected);
});

test('a record without a time zone uses the signed-in user’s until the company’s users have loaded', () => {
  store.dispatch(setAllUsers({}));
  expect(hour(writtenAt('2026-03-04 09:00:00', 'ann', undefined))).toBe('06');
});
