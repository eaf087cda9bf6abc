import { cameraOf } from './paint/bars';
import { isField, isList, isSwitch, isText, type View, wordsIn } from './tree/view';
import type { Box, Sides } from './window/geometry';
import { inkOf, writtenIn } from './window/room';
import { type Seen, visitSeen } from './window/visit';
import type { Window } from './window/Window';

/** Less than this nobody sees. */
const SLIGHT = 1.5;

const points = (value: number) => Math.round(value * 10) / 10;

const nameOf = (view: View): string =>
  (view.props.accessibilityLabel || wordsIn(view) || view.props.placeholder || view.name)
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, 60);

const isControl = (view: View): boolean =>
  isField(view) || isSwitch(view) || Boolean(view.props.onClick && view.props.pointerEvents !== 'none');

/** Whether a list holds more than it shows. */
function scrolls(window: Window, view: View, isAcross: boolean): boolean {
  const box = isList(view) && window.boxOf(view);
  return box ? (isAcross ? box.contentWidth > box.width + 1 : box.contentHeight > box.height + 1) : false;
}

/** The coloured or framed view that a text stands on, unless something in between was moved on purpose. */
function groundOf(window: Window, text: View): View | undefined {
  for (let view: View | undefined = text; view; view = window.parentOf(view)) {
    const { props } = view;
    if (isList(view) || props.position === 'absolute' || props.transform?.length) return undefined;
    if (view !== text && (props.backgroundColor || props.borderWidth)) return view;
  }
  return undefined;
}

/** Where a text's letters are: it may be much narrower than its box. */
function lettersOf({ view, place }: Seen, widest: number): Sides {
  const free = place.right - place.left - widest;
  const { textAlign } = view.props;
  const left = place.left + (textAlign === 'center' ? free / 2 : textAlign === 'right' ? free : 0);
  return { ...place, left, right: left + widest };
}

const liesBelow = ({ left, right, top, bottom }: Sides, { x, y, width, height }: Box): boolean =>
  Math.min(right, x + width) - Math.max(left, x) > 4 && Math.min(bottom, y + height) - Math.max(top, y) > 4;

function faultsOfText(window: Window, text: Seen): string[] {
  const { view, place, seen, path } = text;
  const { look } = window;
  const written = writtenIn(look, view, window.ownBoxOf(view));
  const { room, widest, isShortened, isTorn } = written;
  const ink = inkOf(look, written);
  const faults: string[] = [];
  if (widest > room.width + SLIGHT) faults.push(`needs a width of ${points(widest)} and has ${points(room.width)}`);
  if (ink.top < -SLIGHT) faults.push(`its upper ${points(-ink.top)} are cut off`);
  if (ink.bottom > room.height + SLIGHT) faults.push(`its lower ${points(ink.bottom - room.height)} are cut off`);
  if (!isField(view)) {
    if (isShortened) faults.push('ends in dots');
    else if (isTorn) faults.push('a word is torn apart');
  }
  for (const isAcross of [true, false]) {
    const length = (sides: Sides) => (isAcross ? sides.right - sides.left : sides.bottom - sides.top);
    const lost = length(place) - length(seen);
    if (lost > SLIGHT && !path.some((outer) => scrolls(window, outer, isAcross))) {
      faults.push(`${points(lost)} of it are cut off`);
    }
  }
  const camera = cameraOf(look);
  if (camera && liesBelow(lettersOf(text, widest), camera)) faults.push('lies below the camera');
  const ground = groundOf(window, view);
  if (!ground) return faults;
  const { x, y, width, height } = window.placeOf(ground);
  const out = Math.max(x - place.left, y - place.top, place.right - x - width, place.bottom - y - height);
  if (out > SLIGHT) faults.push(`stands out of its ground by ${points(out)}`);
  return faults;
}

/** A control that the phone's own bars cover for the most part. */
function coveredBy(window: Window, { place, path }: Seen): string | undefined {
  const { insets, height } = window.look;
  const all = place.bottom - place.top;
  const top = window.hasStatusBar ? insets.top : 0;
  // An iPhone's home line lets taps through.
  const end = window.isAndroid ? height - insets.bottom : height;
  const free = Math.max(0, Math.min(place.bottom, end) - Math.max(place.top, top));
  // What scrolls can be brought out from below a bar.
  if (free > all * 0.9 || all > height / 2 || path.some((outer) => scrolls(window, outer, false))) return undefined;
  return `lies below ${place.top < top ? 'the clock' : "the phone's buttons"}: ${points(free)} of ${points(all)} are free`;
}

/** All that somebody would stumble over in the window, in words. */
export function findFaults(window: Window): string[] {
  const faults = new Set<string>();
  visitSeen(window, (seen) => {
    const { view } = seen;
    if (seen.seen.right - seen.seen.left < 1 || seen.seen.bottom - seen.seen.top < 1) return;
    const note = (fault: string) => faults.add(`"${nameOf(view)}" ${fault}`);
    // A field of several lines scrolls.
    if ((isText(view) && wordsIn(view).trim()) || (isField(view) && !view.props.multiline)) {
      faultsOfText(window, seen).forEach(note);
    }
    const cover = isControl(view) && coveredBy(window, seen);
    if (cover) note(cover);
  });
  return [...faults];
}
