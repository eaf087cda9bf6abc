import { signInAs } from '#/app/models/testUser';
import { store } from '#/app/store';
import { initMyUser } from '#/shared/actions';
import { held } from '#/shared/records/testDatabase';
import { pass } from '#/shared/testClock';
import { currentUser } from '#/shared/user';
import { chooseAvatar } from './chooseAvatar';

jest.mock('#/shared/records/database', () => jest.requireActual('#/shared/records/testDatabase'));

const place = 'running_track/x/daily/1';

test.each([
  ['the own line', { email: 'a@x.com' }, 'new'],
  ['somebody else, who has overtaken the user', { email: 'b@x.com' }, 'old'],
  ['the own past self', { email: 'a@x.com', pastself: true }, 'old'],
])('an avatar is chosen while the place in today’s list holds %s', async (_, line, shown) => {
  jest.useFakeTimers();
  signInAs({ avatar_id: 'old' });
  store.dispatch(initMyUser());
  held.clear();
  held.set(place, { ...line, avatar_id: 'old', rank: 2 });
  chooseAvatar('new', 2);
  await pass(10);
  expect(held.get(place)).toEqual({ ...line, avatar_id: shown, rank: 2 });
  expect(currentUser()?.avatar_id).toBe('new');
  expect([...held.values()]).toContainEqual(expect.objectContaining({ type: 'avatar_id', value: 'new' }));
  jest.useRealTimers();
});
