import { cameraOf } from '../rendering/systemBars';
import { isField, isScrollView, isText, textContent, type View } from '../tree/view';
import type { Box, Sides } from '../window/geometry';
import { glyphBoundsOf, textLayoutOf } from '../window/textLayout';
import { type VisibleView, visitVisible } from '../window/visitVisible';
import type { Window } from '../window/Window';
import { canScroll, nameOf } from './name';

/** Points of overflow that are too small to be noticed. */
const TOLERANCE = 1.5;

const points = (value: number) => Math.round(value * 10) / 10;

/**
 * Returns the closest ancestor with a background or border, or `undefined` if one of the views is deliberately
 * positioned.
 */
function backgroundOf(window: Window, text: View): View | undefined {
  for (let view: View | undefined = text; view; view = window.parentOf(view)) {
    const { props } = view;
    if (isScrollView(view) || props.position === 'absolute' || props.transform?.length) return undefined;
    if (view !== text && (props.backgroundColor || props.borderWidth)) return view;
  }
  return undefined;
}

/** Returns the bounds of the text itself, which can be much narrower than its view. */
function textBounds({ view, place }: VisibleView, widest: number): Sides {
  const free = place.right - place.left - widest;
  const { textAlign } = view.props;
  const left = place.left + (textAlign === 'center' ? free / 2 : textAlign === 'right' ? free : 0);
  return { ...place, left, right: left + widest };
}

const overlaps = ({ left, right, top, bottom }: Sides, { x, y, width, height }: Box): boolean =>
  Math.min(right, x + width) - Math.max(left, x) > 4 && Math.min(bottom, y + height) - Math.max(top, y) > 4;

function faultsOf(window: Window, text: VisibleView): string[] {
  const { view, place, seen, path } = text;
  const { device } = window;
  const layout = textLayoutOf(device, view, window.ownBoxOf(view));
  const { room, widest, isTruncated, hasSplitWord } = layout;
  const glyphs = glyphBoundsOf(device, layout);
  const faults: string[] = [];
  if (widest > room.width + TOLERANCE) faults.push(`needs a width of ${points(widest)} and has ${points(room.width)}`);
  if (glyphs.top < -TOLERANCE) faults.push(`its top ${points(-glyphs.top)} are cut off`);
  if (glyphs.bottom > room.height + TOLERANCE)
    faults.push(`its lower ${points(glyphs.bottom - room.height)} are cut off`);
  if (!isField(view)) {
    if (isTruncated) faults.push('is truncated');
    else if (hasSplitWord) faults.push('a word is split between two lines');
  }
  for (const isAcross of [true, false]) {
    const length = (sides: Sides) => (isAcross ? sides.right - sides.left : sides.bottom - sides.top);
    const lost = length(place) - length(seen);
    if (lost > TOLERANCE && !path.some((outer) => canScroll(window, outer, isAcross))) {
      faults.push(`${points(lost)} of it are cut off`);
    }
  }
  const camera = cameraOf(device);
  if (camera && overlaps(textBounds(text, widest), camera)) faults.push('is under the camera');
  const background = backgroundOf(window, view);
  if (!background) return faults;
  const { x, y, width, height } = window.placeOf(background);
  const out = Math.max(x - place.left, y - place.top, place.right - x - width, place.bottom - y - height);
  if (out > TOLERANCE) faults.push(`sticks out of its background by ${points(out)}`);
  return faults;
}

/** Transparent texts are for screen readers only. */
const isVisibleText = (view: View) => isText(view) && view.props.color !== 0 && textContent(view).trim() !== '';

/** Returns a message for each text that is clipped, truncated or covered. */
export function clippedTexts(window: Window): string[] {
  const faults = new Set<string>();
  visitVisible(window, (seen) => {
    const { view } = seen;
    // A multiline field scrolls.
    if (isVisibleText(view) || (isField(view) && !view.props.multiline))
      for (const fault of faultsOf(window, seen)) faults.add(`${nameOf(view)} ${fault}`);
  });
  return [...faults];
}
