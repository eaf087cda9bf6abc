import { cameraOf } from '../rendering/systemBars';
import { isField, isScrollView, isText, textContent, type View } from '../tree/view';
import type { Box, Sides } from '../window/geometry';
import { glyphBoundsOf, textLayoutOf } from '../window/textLayout';
import { type VisibleView, visitVisible } from '../window/visitVisible';
import type { Window } from '../window/Window';
import { canScroll, nameOf } from './name';

/** Less than this nobody sees. */
const TOLERANCE = 1.5;

const points = (value: number) => Math.round(value * 10) / 10;

/** The coloured or framed view that a text stands on, unless something in between was moved on purpose. */
function backgroundOf(window: Window, text: View): View | undefined {
  for (let view: View | undefined = text; view; view = window.parentOf(view)) {
    const { props } = view;
    if (isScrollView(view) || props.position === 'absolute' || props.transform?.length) return undefined;
    if (view !== text && (props.backgroundColor || props.borderWidth)) return view;
  }
  return undefined;
}

/** Where a text's letters are: it may be much narrower than its box. */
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
  const { room, widest, isTruncated: isShortened, hasSplitWord: isTorn } = layout;
  const glyphs = glyphBoundsOf(device, layout);
  const faults: string[] = [];
  if (widest > room.width + TOLERANCE) faults.push(`needs a width of ${points(widest)} and has ${points(room.width)}`);
  if (glyphs.top < -TOLERANCE) faults.push(`its upper ${points(-glyphs.top)} are cut off`);
  if (glyphs.bottom > room.height + TOLERANCE)
    faults.push(`its lower ${points(glyphs.bottom - room.height)} are cut off`);
  if (!isField(view)) {
    if (isShortened) faults.push('ends in dots');
    else if (isTorn) faults.push('a word is torn apart');
  }
  for (const isAcross of [true, false]) {
    const length = (sides: Sides) => (isAcross ? sides.right - sides.left : sides.bottom - sides.top);
    const lost = length(place) - length(seen);
    if (lost > TOLERANCE && !path.some((outer) => canScroll(window, outer, isAcross))) {
      faults.push(`${points(lost)} of it are cut off`);
    }
  }
  const camera = cameraOf(device);
  if (camera && overlaps(textBounds(text, widest), camera)) faults.push('lies below the camera');
  const background = backgroundOf(window, view);
  if (!background) return faults;
  const { x, y, width, height } = window.placeOf(background);
  const out = Math.max(x - place.left, y - place.top, place.right - x - width, place.bottom - y - height);
  if (out > TOLERANCE) faults.push(`stands out of its ground by ${points(out)}`);
  return faults;
}

/** Texts that are cut off, shortened, or lie where they cannot be read; in words. */
export function clippedTexts(window: Window): string[] {
  const faults = new Set<string>();
  visitVisible(window, (seen) => {
    const { view } = seen;
    // A field of several lines scrolls.
    const isRead = isText(view) ? textContent(view).trim() !== '' : isField(view) && !view.props.multiline;
    if (isRead) for (const fault of faultsOf(window, seen)) faults.add(`${nameOf(view)} ${fault}`);
  });
  return [...faults];
}
