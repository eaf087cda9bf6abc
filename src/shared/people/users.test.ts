import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser } from '#/shared/actions';
import { deviceKeys } from '#/shared/device/keys';
import { askService } from '#/shared/services/askService';
import { fetchUsers, loadAllUsers, userIn, usersByKey } from './users';

jest.mock('#/shared/services/askService', () => ({ askService: jest.fn() }));
const service = jest.mocked(askService);

const anna = { email: 'anna.s@x.com', firstname: 'Anna', company: 'x' };
const now = 1_000_000_000_000;

const signIn = (email: string, company = 'x') => {
  signInAs({ email, company });
  store.dispatch(initMyUser());
};

/** Restarts the app. Data on the device remain. */
function restart() {
  signIn('b@x.com');
  signIn('a@x.com');
}

beforeEach(async () => {
  service.mockReset();
  restart();
  await deviceKeys.clearUserData();
});

test('users are found in a list and in a map', () => {
  for (const answer of [[anna, null], { 'anna||s@x||com': anna, total: 1 }])
    expect(userIn(usersByKey(answer), 'Anna.S@x.com')).toBe(anna);
  expect(userIn({}, undefined)).toBeUndefined();
});

test('the list is fetched once in 50 minutes, also across restarts', async () => {
  service.mockResolvedValue([anna]);
  await fetchUsers({ company: 'x' }, now);
  restart();
  await fetchUsers({ company: 'x' }, now + 2_999_999);
  expect(service).toHaveBeenCalledTimes(1);
  await fetchUsers({ company: 'x' }, now + 3_000_000);
  expect(service).toHaveBeenCalledTimes(2);
});

test('later calls return the same objects, without reading the device', async () => {
  service.mockResolvedValue([anna]);
  const users = await fetchUsers({ company: 'x' }, now);
  const read = jest.spyOn(deviceKeys, 'read');
  expect(await fetchUsers({ company: 'x' }, now + 2_999_999)).toBe(users);
  expect(read).not.toHaveBeenCalled();
});

test.each([
  ['another user of the company', 'b@x.com', 'x', deviceKeys.clearUserData],
  ['a user who has moved to another company', 'a@x.com', 'y', async () => {}],
])('%s does not get the cached list', async (_, email, company, leave) => {
  service.mockResolvedValueOnce([anna]).mockResolvedValueOnce([{ ...anna, firstname: 'Ann' }]);
  await fetchUsers({ company: 'x' }, now);
  await leave();
  signIn(email, company);
  expect(userIn(await fetchUsers({ company }, now), anna.email)?.firstname).toBe('Ann');
});

test('a response without users counts as failed, and is not cached', async () => {
  service.mockResolvedValueOnce({ error: { message: 'busy' } }).mockResolvedValueOnce([anna]);
  await expect(fetchUsers({ company: 'x' }, now)).rejects.toThrow('no users');
  expect(userIn(await fetchUsers({ company: 'x' }, now), anna.email)).toEqual(anna);
});

test('a list that arrives after the sign-out is not shown to the next user', async () => {
  service.mockImplementation(async () => {
    signInAs({ email: 'b@y.com', company: 'y' });
    return [anna];
  });
  await loadAllUsers({ company: 'x' });
  expect(store.getState().main.all_users).toEqual({});
});
