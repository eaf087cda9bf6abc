import { storagePrefix } from '#/app/settings';
import { currentUser } from './index';

/** A browser has one user, whatever number of tabs shows the app. */
export interface OtherTabs {
  /** Somebody has signed in here, or nobody is signed in any more: the other tabs follow. */
  tell(email: string | undefined): void;
}

let channel: BroadcastChannel | undefined;

function listen(): BroadcastChannel {
  const opened = new BroadcastChannel(`${storagePrefix}user`);
  // A new start takes everything from the device, where the other tab has left it.
  opened.addEventListener('message', ({ data }) => {
    if (data !== (currentUser()?.email ?? '')) location.reload();
  });
  return opened;
}

export const otherTabs: OtherTabs = {
  tell(email) {
    channel ??= listen();
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a channel has none
    channel.postMessage(email ?? '');
  },
};
