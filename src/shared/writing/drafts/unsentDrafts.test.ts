import { renderHook } from '@testing-library/react-native';
import { signInAs } from '#/app/models/testUser';
import { setPendingWrite } from '#/shared/records/pendingWrites';
import { waitForIdle } from '#/shared/records/testRestart';
import { drafts } from '.';
import { useRestoreUnsent } from './unsentDrafts';

test('a text that a closed tab has left in a pending write is not offered again', async () => {
  signInAs({ email: 'a@x.com' });
  for (const one of ['first', 'second']) drafts.save({ about: `post/topic/unsent/${one}` }, one);
  await setPendingWrite('post/1', { key: '1', place: 'townhall/1', documents: {}, draft: 'post/topic/unsent/first' });
  const restore = jest.fn();
  renderHook(() => useRestoreUnsent({ about: 'post/topic' }, { isFree: true, hasArrived: () => false, restore }));
  await waitForIdle();
  expect(restore.mock.calls).toEqual([['second']]);
});
