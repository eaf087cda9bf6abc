import { storagePrefix } from '#/app/settings';
import { currentUser } from './index';

/** A browser has one user, whatever number of tabs shows the app. */
export interface OtherTabs {
  /** Somebody has signed in here, or nobody is signed in any more: the other tabs follow. */
  tell(email: string | undefined): void;
}

const channel = new BroadcastChannel(`${storagePrefix}user`);

// A new start takes everything from the device, where the other tab has left it. A tab without a user listens too.
channel.addEventListener('message', ({ data }) => {
  if (data !== (currentUser()?.email ?? '')) location.reload();
});

export const otherTabs: OtherTabs = {
  tell(email) {
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a channel has none
    channel.postMessage(email ?? '');
  },
};
