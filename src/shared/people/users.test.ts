import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { deviceKeys } from '#/shared/device/keys';
import { askService } from '#/shared/services/askService';
import { fetchUsers, loadAllUsers, userIn, usersByKey } from './users';

jest.mock('#/shared/services/askService', () => ({ askService: jest.fn() }));
const service = jest.mocked(askService);

const anna = { email: 'anna.s@x.com', firstname: 'Anna' };
const now = 1_000_000_000_000;

beforeEach(async () => {
  service.mockReset();
  await deviceKeys.forgetPerson();
  signInAs({ email: 'a@x.com', company: 'x' });
});

test('somebody is found whether the service sends a list or a map', () => {
  for (const answer of [[anna, null], { 'anna||s@x||com': anna, total: 1 }])
    expect(userIn(usersByKey(answer), 'Anna.S@x.com')).toBe(anna);
  expect(userIn({}, undefined)).toBeUndefined();
});

test('the list is asked for once in 50 minutes', async () => {
  service.mockResolvedValue([anna]);
  await fetchUsers({ company: 'x' }, now);
  await fetchUsers({ company: 'x' }, now + 2_999_999);
  expect(service).toHaveBeenCalledTimes(1);
  await fetchUsers({ company: 'x' }, now + 3_000_000);
  expect(service).toHaveBeenCalledTimes(2);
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
