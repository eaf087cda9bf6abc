import { isField, isSwitch, type View } from '../tree/view';
import { visitVisible } from '../window/visitVisible';
import type { Window } from '../window/Window';
import { canScroll, nameOf } from './name';

const isControl = (view: View): boolean =>
  isField(view) || isSwitch(view) || Boolean(view.props.onClick && view.props.pointerEvents !== 'none');

/** Whoever aims at a control hits it if so much of it is free. */
const MIN_FREE_SHARE = 2 / 3;

/** Controls that lie under the phone's own bars, which take the taps. */
export function coveredControls(window: Window): string[] {
  const { insets, height } = window.device;
  const top = window.hasStatusBar ? insets.top : 0;
  // An iPhone's home line lets taps through.
  const bottom = window.isAndroid ? height - insets.bottom : height;
  const covered = new Set<string>();
  visitVisible(window, ({ view, place, path }) => {
    const all = place.bottom - place.top;
    const free = Math.max(0, Math.min(place.bottom, bottom) - Math.max(place.top, top));
    // What scrolls can be brought out from below a bar.
    if (free >= all * MIN_FREE_SHARE || !isControl(view) || path.some((outer) => canScroll(window, outer, false)))
      return;
    const bar = place.top < top ? 'the clock' : "the phone's buttons";
    covered.add(`${nameOf(view)} lies below ${bar}: ${Math.round(free)} of ${Math.round(all)} points are free`);
  });
  return [...covered];
}
