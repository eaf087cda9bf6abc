import type { FocusEvent, ReactNode } from 'react';
import type { Box } from './viewport';

interface Props {
  onDown: () => void;
  /** Whether the content was dragged since `onDown`. */
  wasDragged: () => boolean;
  onZoom: (by: number, at: { x: number; y: number }) => void;
  /** Called when the keyboard focuses a control, with its place in the window. */
  onReveal: (box: Box) => void;
  children: ReactNode;
}

/** Browsers scroll to a focused control, even where `overflow` is hidden. That would shift the content past its edge. */
const undoScroll = (element: Element) => element.scrollTo(0, 0);

function findFocused({ target, currentTarget }: FocusEvent): Box | undefined {
  if (!target.matches(':focus-visible')) return;
  for (let above = target.parentElement; above && above !== currentTarget; above = above.parentElement)
    undoScroll(above);
  return target.getBoundingClientRect();
}

/**
 * Mouse and keyboard support for browsers: the wheel zooms, dragging moves the content instead of an image, the end of a
 * drag is no click, and a control that gets the focus moves into view.
 */
export const MouseArea = ({ onDown, wasDragged, onZoom, onReveal, children }: Props) => (
  <div
    style={{ display: 'contents' }}
    onWheel={({ deltaY, clientX, clientY }) => onZoom(Math.exp(-deltaY / 400), { x: clientX, y: clientY })}
    onFocus={(event) => {
      const box = findFocused(event);
      if (box) onReveal(box);
    }}
    onScrollCapture={({ target }) => undoScroll(target as Element)}
    onDragStart={(event) => event.preventDefault()}
    onPointerDownCapture={onDown}
    // Browsers report a click if the mouse is released above the button where it was pressed, even after a drag.
    onClickCapture={(event) => wasDragged() && event.stopPropagation()}
  >
    {children}
  </div>
);
