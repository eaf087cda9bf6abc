import { isScrollView, textContent, type View } from '../tree/view';
import type { Window } from '../window/Window';

/** Returns the label, text or placeholder of a view in quotes, for messages. */
export function nameOf(view: View): string {
  const name = view.props.accessibilityLabel || textContent(view) || view.props.placeholder || view.name;
  return `"${name.replace(/\s+/g, ' ').trim().slice(0, 60)}"`;
}

/** Whether a view can be scrolled in this direction. */
export function canScroll(window: Window, view: View, isAcross: boolean): boolean {
  const box = isScrollView(view) && window.boxOf(view);
  return box ? (isAcross ? box.contentWidth > box.width + 1 : box.contentHeight > box.height + 1) : false;
}
