import { analytics } from '#/shared/device/analytics';
import { push } from '#/shared/device/push';
import { followUser } from './follow';
import { otherTabs } from './otherTabs';
import { signOut } from './signOut';

/** Somebody is signed in: what goes with a user for the whole signed-in time begins. `signOut` ends it. For `kept` see `followUser`. */
export function beginSession(email: string, kept?: readonly string[]): void {
  analytics.setUser(email);
  push.signedInAs(email);
  followUser(email, () => void signOut(), kept);
  otherTabs.tell(email);
}
