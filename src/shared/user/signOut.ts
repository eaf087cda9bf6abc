import { models } from '#/app/models';
import { open } from '#/app/router';
import { analytics } from '#/shared/device/analytics';
import { push } from '#/shared/device/push';
import { signOutOfCloud } from '#/shared/records/session';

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
  models.write(forget);
  push.signedInAs(undefined);
  analytics.setUser(undefined);
  open('login');
}
