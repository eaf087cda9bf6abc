import { store } from '#/app/store';
import { changeUser } from '#/shared/actions';
import { analytics } from '#/shared/device/analytics';
import type { PickedFile } from '#/shared/device/files';
import { requestUpdate } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import { uploadPhoto } from './records';

interface Change {
  email: string;
  /** The photo that everybody knows. */
  before: string | null;
  upload: AbortController;
}

/** The one under way. It goes on when the header that began it is gone. */
let latest: Change | undefined;

/** Another choice or another user may have come meanwhile. */
function show(change: Change, profilepic: string | null): void {
  if (latest === change && currentUser()?.email === change.email) store.dispatch(changeUser({ profilepic }));
}

/** Shows the user's new photo at once, and to everybody as soon as it is stored. */
export async function changePhoto(photo: PickedFile): Promise<void> {
  const user = currentUser();
  if (!user) return;
  const { email, company } = user;
  analytics.event('UploadImageProfile', { company, user: email, imagePath: photo.uri, status: 'success' });
  const before = latest?.email === email ? latest.before : user.profilepic;
  latest?.upload.abort();
  const change: Change = { email, before, upload: new AbortController() };
  latest = change;
  show(change, photo.uri);
  try {
    const profilepic = await uploadPhoto(email, photo, change.upload.signal);
    if (latest !== change) return;
    show(change, profilepic);
    await requestUpdate(email, 'updateImage', { profilepic, updateImage: 'update' });
  } catch (error) {
    if (latest === change) console.warn('The photo was not stored', error);
    show(change, before);
  } finally {
    if (latest === change) latest = undefined;
  }
}
