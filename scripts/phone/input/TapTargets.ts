import type { PhoneContext } from '../app/context';
import { isScrollView, isText, isTextPart, type View } from '../tree/view';
import type { Dialogs } from '../views/Dialogs';
import type { ScrollViews } from '../views/ScrollViews';
import type { Box, Point } from '../window/geometry';
import { hitTest } from '../window/hitTest';
import { describe } from './find';

export interface TapTarget {
  /** What the finger aims at, and what it meets there. */
  view: View;
  hit: View;
  point: Point;
}

const centreOf = ({ x, y, width, height }: Box): Point => ({ x: x + width / 2, y: y + height / 2 });

/** Says where a finger can get, and brings what it looks for into view. */
export class TapTargets {
  constructor(
    private readonly context: PhoneContext,
    private readonly dialogs: Dialogs,
    private readonly scrollViews: ScrollViews,
  ) {}

  /** No dialog of the system lies over it. */
  isOnTop(view: View): boolean {
    const { top } = this.dialogs;
    return !top || this.context.tree.pathOf(view).some(({ tag }) => tag === top.tag);
  }

  /** The scrollViews that a pull at a point can move, the closest first. */
  scrollViewsAt(point: Point): View[] {
    const hit = hitTest(this.context.window, point, true);
    const around = hit ? this.context.tree.pathOf(hit) : [];
    return around.filter((view) => isScrollView(view) && view.props.scrollEnabled !== false);
  }

  /** Why the app would not heed a touch of a view; nothing if it would. */
  whyNotTappable(view: View): string | undefined {
    const { tree } = this.context;
    const { top } = this.dialogs;
    if (!tree.isShown(view)) return 'it does not show';
    if (top?.isEmpty) return 'an empty dialog lies over everything';
    if (top?.isClosing) return 'a dialog is still closing';
    if (!this.isOnTop(view)) return 'a dialog lies over it';
    const path = tree.pathOf(view);
    const ignoresTouches = path.some(
      ({ props }, index) => props.pointerEvents === 'none' || (index > 0 && props.pointerEvents === 'box-only'),
    );
    if (ignoresTouches) return 'it takes no touches';
    const isDisabled = ({ props }: View) =>
      Boolean((props.accessibilityState as { disabled?: boolean } | undefined)?.disabled ?? props['aria-disabled']);
    return path.slice(0, 4).some(isDisabled) ? 'it is disabled' : undefined;
  }

  /** The part of a list that lies neither outside the window nor under the system's bars. */
  private visibleFrameOf(list: View): Box {
    const { insets, height: whole } = this.context.device;
    const { x, y, width, height } = this.context.tree.placeOf(list);
    const top = Math.max(y, insets.top);
    return { x, y: top, width, height: Math.min(y + height, whole - insets.bottom) - top };
  }

  private bringIntoView(view: View): void {
    const { tree } = this.context;
    // How far a list has to move until the middle of a view lies in that of its frame; not at all if that can be seen.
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

  /** Aims at a view. Returns why if the finger meets something else. */
  locate(view: View): TapTarget | string {
    const { tree, window, device } = this.context;
    const why = this.whyNotTappable(view);
    if (why) return why;
    this.bringIntoView(view);
    const point = centreOf(tree.placeOf(view));
    if (point.x < 0 || point.y < 0 || point.x > device.width || point.y > device.height)
      return 'it lies outside the screen';
    const hit = hitTest(window, point);
    if (!hit) return "it lies under the system's bars, or takes no touches";
    if (!tree.isIn(hit, view) && !tree.isIn(view, hit)) return `${describe(hit)} lies on top of it`;
    return { view, hit: isText(hit) || isTextPart(hit) ? tree.latest(view) : hit, point };
  }
}
