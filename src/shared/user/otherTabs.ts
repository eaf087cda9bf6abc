import { models } from '#/app/models';
import { storagePrefix } from '#/app/settings';
import { currentUser } from './index';

/** Keeps the app's browser tabs signed in as the same user. */
export interface OtherTabs {
  /** Tells the other tabs that a user has signed in here, or, with undefined, signed out. They follow. */
  notify(email: string | undefined): void;
}

const channel = new BroadcastChannel(`${storagePrefix}user`);

/** Debounce in milliseconds: a suspended tab gets all queued messages at once, and only the last one counts. */
const DEBOUNCE_MS = 50;

/** Reloads the page, which then reads the user from the device, where the other tab has stored it. */
function follow(email: string): void {
  if (email === (currentUser()?.email ?? '')) return;
  // A write that was in progress here may have restored the old user.
  models.tryWrite(() => models.remove('UserLogin'), 'The last user is still on the device');
  location.reload();
}

let timer: ReturnType<typeof setTimeout> | undefined;

// Signed-out tabs listen too.
channel.addEventListener('message', ({ data }) => {
  clearTimeout(timer);
  timer = setTimeout(() => follow(data), DEBOUNCE_MS);
});

export const otherTabs: OtherTabs = {
  notify(email) {
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a channel has none
    channel.postMessage(email ?? '');
  },
};
