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
  ['leaves it to its author', 'ann', undefined, '14'],
  ['is by somebody without one, who lives where the company is', 'ben', undefined, '01'],
  ['is by somebody who has left, and lived there too', 'cat', undefined, '01'],
])('the moment of a record that %s', (_, author, timezone, told) => {
  expect(hour(writtenAt('2026-03-04 09:00:00', author, timezone))).toBe(told);
});

test('before the company’s people are known, a record that leaves it to its author is read as if here', () => {
  store.dispatch(setAllUsers({}));
  expect(hour(writtenAt('2026-03-04 09:00:00', 'ann', undefined))).toBe('06');
});
