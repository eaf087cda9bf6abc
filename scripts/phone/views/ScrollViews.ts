import { type PhoneContext, TRANSITION_MS } from '../app/context';
import type { View } from '../tree/view';
import type { Point } from '../window/geometry';
import type { Layout } from '../window/Window';

const nowhere: Layout = { x: 0, y: 0, width: 0, height: 0, contentWidth: 0, contentHeight: 0 };

/** Scrolls native scroll views, and sends their events. */
export class ScrollViews {
  constructor(private readonly context: PhoneContext) {}

  layoutOf(list: View): Layout {
    return this.context.window.boxOf(list) ?? nowhere;
  }

  offsetOf(list: View): Point {
    return this.context.window.offsetOf(this.context.tree.latest(list));
  }

  sendEvent(list: View, type: string): void {
    const { width, height, contentWidth, contentHeight } = this.layoutOf(list);
    this.context.fire(list, type, {
      contentOffset: this.offsetOf(list),
      contentSize: { width: contentWidth, height: contentHeight },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
      zoomScale: 1,
      responderIgnoreScroll: true,
    });
  }

  /** Scrolls as far as the content allows. Returns whether the offset has changed. */
  scrollTo(list: View, x: number, y: number): boolean {
    const before = this.offsetOf(list);
    this.context.window.scrolled.set(list.tag, { x, y });
    const now = this.offsetOf(list);
    this.context.window.scrolled.set(list.tag, now);
    if (before.x === now.x && before.y === now.y) return false;
    this.sendEvent(list, 'topScroll');
    return true;
  }

  /** Scrolls for the app. An animated scroll also sends `onMomentumScrollEnd`. */
  scrollByCommand(list: View, x: number, y: number, isAnimated: boolean): void {
    const { tree, timers } = this.context;
    if (!this.scrollTo(list, x, y) || !isAnimated) return;
    timers.start(() => tree.has(list) && this.sendEvent(list, 'topMomentumScrollEnd'), TRANSITION_MS);
  }

  scrollToEnd(list: View, isAnimated: boolean): void {
    const { contentWidth, contentHeight } = this.layoutOf(list);
    const isAcross = Boolean(this.context.tree.latest(list).props.horizontal);
    this.scrollByCommand(list, isAcross ? contentWidth : 0, isAcross ? 0 : contentHeight, isAnimated);
  }
}
