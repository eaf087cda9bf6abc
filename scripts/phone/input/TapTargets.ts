import type { PhoneContext } from '../app/context';
import { isScrollView, isText, isTextPart, type View } from '../tree/view';
import type { Dialogs } from '../views/Dialogs';
import type { ScrollViews } from '../views/ScrollViews';
import type { Box, Point } from '../window/geometry';
import { hitTest } from '../window/hitTest';
import { describe } from './find';

export interface TapTarget {
  /** The view to tap, and the one that the touch actually hits. */
  view: View;
  hit: View;
  point: Point;
}

const centreOf = ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 });

/** Finds out whether and where a view can be tapped, and scrolls it into view. */
export class TapTargets {
  constructor(
    private readonly context: PhoneContext,
    private readonly dialogs: Dialogs,
    private readonly scrollViews: ScrollViews,
  ) {}

  /** Whether no native dialog covers the view. */
  isOnTop(view: View): boolean {
    const { top } = this.dialogs;
    return !top || this.context.tree.pathOf(view).some(({ tag }) => tag === top.tag);
  }

  /** Returns the scroll views that a drag from this point can scroll, innermost first. */
  scrollViewsAt(point: Point): View[] {
    const hit = hitTest(this.context.window, point, true);
    const around = hit ? this.context.tree.pathOf(hit) : [];
    return around.filter((view) => isScrollView(view) && view.props.scrollEnabled !== false);
  }

  /** Returns why a tap on a view would have no effect, or `undefined`. */
  whyNotTappable(view: View): string | undefined {
    const { tree } = this.context;
    const { top } = this.dialogs;
    if (!tree.isShown(view)) return 'it is not visible';
    if (top?.isEmpty) return 'an empty dialog covers the app';
    if (top?.isClosing) return 'a dialog is still closing';
    if (!this.isOnTop(view)) return 'a dialog covers it';
    const path = tree.pathOf(view);
    const ignoresTouches = path.some(
      ({ props }, index) => props.pointerEvents === 'none' || (index > 0 && props.pointerEvents === 'box-only'),
    );
    if (ignoresTouches) return 'it takes no touches';
    const isDisabled = ({ props }: View) =>
      Boolean((props.accessibilityState as { disabled?: boolean } | undefined)?.disabled ?? props['aria-disabled']);
    return path.slice(0, 4).some(isDisabled) ? 'it is disabled' : undefined;
  }

  /** Returns the part of a scroll view that is not covered by the system bars. */
  private visibleFrameOf(list: View): Box {
    const { insets, height: whole } = this.context.device;
    const { x, y, width, height } = this.context.tree.placeOf(list);
    const top = Math.max(y, insets.top);
    return { x, y: top, width, height: Math.min(y + height, whole - insets.bottom) - top };
  }

  private bringIntoView(view: View): void {
    const { tree } = this.context;
    // The distance to scroll until a view is centred. 0 if its centre is visible already.
    const distance = (middle: number, from: number, room: number) =>
      middle < from || middle > from + room ? middle - from - room / 2 : 0;
    for (const list of tree.pathOf(view).slice(1).filter(isScrollView)) {
      const [middle, frame] = [centreOf(tree.placeOf(view)), this.visibleFrameOf(list)];
      const [dx, dy] = [distance(middle.x, frame.x, frame.width), distance(middle.y, frame.y, frame.height)];
      if (!dx && !dy) continue;
      const { x, y } = this.scrollViews.offsetOf(list);
      if (this.scrollViewsAt(centreOf(frame)).some(({ tag }) => tag === list.tag))
        this.scrollViews.scrollTo(list, x + dx, y + dy);
    }
  }

  /** Scrolls a view into view and returns where to tap it, or else a text that says why that is impossible. */
  locate(view: View): TapTarget | string {
    const { tree, window, device } = this.context;
    const why = this.whyNotTappable(view);
    if (why) return why;
    this.bringIntoView(view);
    const point = centreOf(tree.placeOf(view));
    if (point.x < 0 || point.y < 0 || point.x > device.width || point.y > device.height)
      return 'it is outside the screen';
    const hit = hitTest(window, point);
    if (!hit) return 'it is under the system bars, or takes no touches';
    if (!tree.isIn(hit, view) && !tree.isIn(view, hit)) return `${describe(hit)} covers it`;
    return { view, hit: isText(hit) || isTextPart(hit) ? tree.latest(view) : hit, point };
  }
}
