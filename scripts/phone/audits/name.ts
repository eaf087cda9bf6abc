import { isScrollView, textContent, type View } from '../tree/view';
import type { Window } from '../window/Window';

/** A view as somebody would call it who looks at the phone. */
export function nameOf(view: View): string {
  const name = view.props.accessibilityLabel || textContent(view) || view.props.placeholder || view.name;
  return `"${name.replace(/\s+/g, ' ').trim().slice(0, 60)}"`;
}

/** Whether a list holds more than it shows. */
export function canScroll(window: Window, view: View, isAcross: boolean): boolean {
  const box = isScrollView(view) && window.boxOf(view);
  return box ? (isAcross ? box.contentWidth > box.width + 1 : box.contentHeight > box.height + 1) : false;
}
