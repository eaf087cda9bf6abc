/** A browser dispatches the click only after the touch has ended. */
const CLICK = 100;

const endings = ['pointerup', 'pointercancel', 'keyup'] as const;

const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

/**
 * For what closes while it is held: a browser may take the finger's release for a click on whatever lies below by then.
 */
export function ignoreRelease(): void {
  const held = new AbortController();
  const end = ({ type }: Event) => {
    held.abort();
    if (type !== 'pointerup') return;
    const click = new AbortController();
    window.addEventListener('click', stop, { capture: true, signal: click.signal });
    setTimeout(() => click.abort(), CLICK);
  };
  for (const ending of endings) window.addEventListener(ending, end, { capture: true, signal: held.signal });
}
