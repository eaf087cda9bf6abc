import { isField, isSwitch, type View } from '../tree/view';
import { visitVisible } from '../window/visitVisible';
import type { Window } from '../window/Window';
import { canScroll, nameOf } from './name';

const isControl = (view: View): boolean =>
  isField(view) || isSwitch(view) || Boolean(view.props.onClick && view.props.pointerEvents !== 'none');

/** Share of a control that must be uncovered to be easy to tap. */
const MIN_FREE_SHARE = 2 / 3;

/** Returns a message for each control under the system bars, which take its taps. */
export function coveredControls(window: Window): string[] {
  const { insets, height } = window.device;
  const top = window.hasStatusBar ? insets.top : 0;
  // Taps pass through an iPhone's home indicator.
  const bottom = window.isAndroid ? height - insets.bottom : height;
  const covered = new Set<string>();
  visitVisible(window, ({ view, place, path }) => {
    const all = place.bottom - place.top;
    const free = Math.max(0, Math.min(place.bottom, bottom) - Math.max(place.top, top));
    // A control in a scroll view can be scrolled out from under a bar.
    if (free >= all * MIN_FREE_SHARE || !isControl(view) || path.some((outer) => canScroll(window, outer, false)))
      return;
    const bar = place.top < top ? 'the status bar' : 'the navigation bar';
    covered.add(`${nameOf(view)} is under ${bar}: ${Math.round(free)} of ${Math.round(all)} points are free`);
  });
  return [...covered];
}
