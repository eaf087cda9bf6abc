import { addBackHandler, pressBack } from './backHandlers';

let isStarted = false;

const pushGuard = (url?: string) => history.pushState({ pushGuard: true }, '', url);

/** Handles the browser's back button like a phone's back key, and leaves the app if no handler does. */
function onPopState(): void {
  const handled = pressBack();
  // The previous history entry may be the link that has opened the app. Without it, a reload doesn't follow that link
  // again.
  if (handled) pushGuard(`/${location.search}`);
  else history.back();
}

function start(): void {
  if (isStarted) return;
  isStarted = true;
  pushGuard();
  window.addEventListener('popstate', onPopState);
}

/**
 * Adds a handler for the back key or button, which returns whether it has handled the press. The last added one is
 * called first. Returns an unsubscribe function.
 */
export function onHardwareBack(handler: () => boolean): () => void {
  start();
  return addBackHandler(handler);
}
