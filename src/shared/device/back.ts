type Handler = () => boolean;

const handlers: Handler[] = [];
let watching = false;

const guard = (address?: string) => history.pushState({ guard: true }, '', address);

/** The browser's back button asks like the key of a phone: the newest handler first. Nobody: the app is left. */
function pressed(): void {
  const handled = handlers.toReversed().some((handler) => handler());
  // Below lies the link that has opened the app: a reload must not follow it again.
  if (handled) guard(`/${location.search}`);
  else history.back();
}

function watch(): void {
  if (watching) return;
  watching = true;
  guard();
  window.addEventListener('popstate', pressed);
}

/** Called on a back press; returns whether it dealt with it. The handler added last is asked first. */
export function onHardwareBack(handler: Handler): () => void {
  watch();
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}
