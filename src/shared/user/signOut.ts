import { models } from '#/app/models';
import { open } from '#/app/router';
import { store } from '#/app/store';
import { emailChanged } from '#/shared/actions';
import { analytics } from '#/shared/device/analytics';
import { deviceKeys } from '#/shared/device/keys';
import { push } from '#/shared/device/push';
import { signOutOfCloud } from '#/shared/records/session';
import { otherTabs } from './otherTabs';
import { stopWatchingUser } from './watchUser';

/** Takes the user off the phone, then shows the sign-in. When the phone cannot forget them, all stays as it is. */
async function endSession(forget: () => void): Promise<void> {
  models.write(forget);
  stopWatchingUser();
  push.signedInAs(undefined);
  analytics.setUser(undefined);
  otherTabs.tell(undefined);
  open('login');
  store.dispatch(emailChanged(''));
  await deviceKeys.clearUserData().catch((error: unknown) => console.warn('Device keys stay behind', error));
}

/**
 * Ends the session: out of the cloud, then off the phone, then to the sign-in.
 * When the cloud does not answer, the user stays signed in.
 */
export async function signOut(forget: () => void = () => models.remove('UserLogin')): Promise<void> {
  try {
    await signOutOfCloud();
  } catch (error) {
    console.warn('The sign-out failed', error);
    return;
  }
  await endSession(forget);
}

/** The user asks for it: nothing of theirs stays on this phone, whatever the cloud says. */
export async function logOut(): Promise<void> {
  try {
    await endSession(() => models.clear());
    await signOutOfCloud();
  } catch (error) {
    console.warn('The sign-out did not go through', error);
  }
}
