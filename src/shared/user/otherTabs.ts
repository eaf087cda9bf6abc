import { models } from '#/app/models';
import { storagePrefix } from '#/app/settings';
import { currentUser } from './index';

/** A browser has one user, whatever number of tabs shows the app. */
export interface OtherTabs {
  /** Somebody has signed in here, or nobody is signed in any more: the other tabs follow. */
  tell(email: string | undefined): void;
}

const channel = new BroadcastChannel(`${storagePrefix}user`);

/** Milliseconds for what else was told: a tab that was asleep hears all of it at once, and only the last counts. */
const REST = 50;

/** A new start takes everything from the device, where the other tab has left it. */
function follow(email: string): void {
  if (email === (currentUser()?.email ?? '')) return;
  // What was just being changed here may have put the old user back.
  models.tryWrite(() => models.remove('UserLogin'), 'The last user is still on the device');
  location.reload();
}

let later: ReturnType<typeof setTimeout> | undefined;

// A tab without a user listens too.
channel.addEventListener('message', ({ data }) => {
  clearTimeout(later);
  later = setTimeout(() => follow(data), REST);
});

export const otherTabs: OtherTabs = {
  tell(email) {
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a channel has none
    channel.postMessage(email ?? '');
  },
};
