/** Milliseconds within which a browser dispatches the click after a touch has ended. */
const CLICK_MS = 100;

const releaseEvents = ['pointerup', 'pointercancel', 'keyup'] as const;

const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

/**
 * For a control that closes while it is pressed: browsers may treat the release as a click on what has appeared below
 * the finger.
 */
export function ignoreRelease(): void {
  const releaseController = new AbortController();
  const end = ({ type }: Event) => {
    releaseController.abort();
    if (type !== 'pointerup') return;
    const click = new AbortController();
    window.addEventListener('click', stop, { capture: true, signal: click.signal });
    setTimeout(() => click.abort(), CLICK_MS);
  };
  for (const ending of releaseEvents)
    window.addEventListener(ending, end, { capture: true, signal: releaseController.signal });
}
