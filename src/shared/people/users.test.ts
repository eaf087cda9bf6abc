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

/** What the device keeps is still there. */
function startAgain() {
  signIn('b@x.com');
  signIn('a@x.com');
}

beforeEach(async () => {
  service.mockReset();
  startAgain();
  await deviceKeys.clearUserData();
});

test('somebody is found whether the service sends a list or a map', () => {
  for (const answer of [[anna, null], { 'anna||s@x||com': anna, total: 1 }])
    expect(userIn(usersByKey(answer), 'Anna.S@x.com')).toBe(anna);
  expect(userIn({}, undefined)).toBeUndefined();
});

test('the list is asked for once in 50 minutes, however often the app starts', async () => {
  service.mockResolvedValue([anna]);
  await fetchUsers({ company: 'x' }, now);
  startAgain();
  await fetchUsers({ company: 'x' }, now + 2_999_999);
  expect(service).toHaveBeenCalledTimes(1);
  await fetchUsers({ company: 'x' }, now + 3_000_000);
  expect(service).toHaveBeenCalledTimes(2);
});

test('the next scenes find the same records again, without a look at the device', async () => {
  service.mockResolvedValue([anna]);
  const users = await fetchUsers({ company: 'x' }, now);
  const read = jest.spyOn(deviceKeys, 'read');
  expect(await fetchUsers({ company: 'x' }, now + 2_999_999)).toBe(users);
  expect(read).not.toHaveBeenCalled();
});

test.each([
  ['another user of the company', 'b@x.com', 'x', deviceKeys.clearUserData],
  ['a user who has moved to another company', 'a@x.com', 'y', async () => {}],
])('%s finds nothing of what was read before', async (_, email, company, leave) => {
  service.mockResolvedValueOnce([anna]).mockResolvedValueOnce([{ ...anna, firstname: 'Ann' }]);
  await fetchUsers({ company: 'x' }, now);
  await leave();
  signIn(email, company);
  expect(userIn(await fetchUsers({ company }, now), anna.email)?.firstname).toBe('Ann');
});

test('an answer without users is a failure, and is not kept', async () => {
  service.mockResolvedValueOnce({ error: { message: 'busy' } }).mockResolvedValueOnce([anna]);
  await expect(fetchUsers({ company: 'x' }, now)).rejects.toThrow('no users');
  expect(userIn(await fetchUsers({ company: 'x' }, now), anna.email)).toEqual(anna);
});

test('a list that comes after its user has left is nobody else’s', async () => {
  service.mockImplementation(async () => {
    signInAs({ email: 'b@y.com', company: 'y' });
    return [anna];
  });
  await loadAllUsers({ company: 'x' });
  expect(store.getState().main.all_users).toEqual({});
});
