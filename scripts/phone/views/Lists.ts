import { type Body, FADE } from '../app/body';
import type { View } from '../tree/view';
import type { Point } from '../window/geometry';
import type { LaidBox } from '../window/Window';

const nowhere: LaidBox = { x: 0, y: 0, width: 0, height: 0, contentWidth: 0, contentHeight: 0 };

/** How lists move, and what they tell of it. */
export class Lists {
  constructor(private readonly body: Body) {}

  roomOf(list: View): LaidBox {
    return this.body.window.boxOf(list) ?? nowhere;
  }

  offsetOf(list: View): Point {
    return this.body.window.offsetOf(this.body.tree.latest(list));
  }

  tell(list: View, type: string): void {
    const { width, height, contentWidth, contentHeight } = this.roomOf(list);
    this.body.fire(list, type, {
      contentOffset: this.offsetOf(list),
      contentSize: { width: contentWidth, height: contentHeight },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, bottom: 0, left: 0, right: 0 },
      zoomScale: 1,
      responderIgnoreScroll: true,
    });
  }

  /** Moves a list as far as its content goes. Returns whether it has moved. */
  scrollTo(list: View, x: number, y: number): boolean {
    const before = this.offsetOf(list);
    this.body.window.scrolled.set(list.tag, { x, y });
    const now = this.offsetOf(list);
    this.body.window.scrolled.set(list.tag, now);
    if (before.x === now.x && before.y === now.y) return false;
    this.tell(list, 'topScroll');
    return true;
  }

  /** As the app orders it. */
  glideTo(list: View, x: number, y: number, isAnimated: boolean): void {
    const { tree, timers } = this.body;
    if (!this.scrollTo(list, x, y) || !isAnimated) return;
    timers.start(() => tree.has(list) && this.tell(list, 'topMomentumScrollEnd'), FADE);
  }

  glideToEnd(list: View, isAnimated: boolean): void {
    const { contentWidth, contentHeight } = this.roomOf(list);
    const isAcross = Boolean(this.body.tree.latest(list).props.horizontal);
    this.glideTo(list, isAcross ? contentWidth : 0, isAcross ? 0 : contentHeight, isAnimated);
  }
}
