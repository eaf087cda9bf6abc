import type { ReactNode } from 'react';

interface Props {
  onDown: () => void;
  /** Whether the content was dragged since `onDown`. */
  wasDragged: () => boolean;
  onZoom: (by: number, at: { x: number; y: number }) => void;
  children: ReactNode;
}

/**
 * Mouse support for browsers: the wheel zooms, dragging moves the content instead of an image, and the end of a drag is
 * no click.
 */
export const MouseArea = ({ onDown, wasDragged, onZoom, children }: Props) => (
  <div
    style={{ display: 'contents' }}
    onWheel={({ deltaY, clientX, clientY }) => onZoom(Math.exp(-deltaY / 400), { x: clientX, y: clientY })}
    onDragStart={(event) => event.preventDefault()}
    onPointerDownCapture={onDown}
    // Browsers report a click if the mouse is released above the button where it was pressed, even after a drag.
    onClickCapture={(event) => wasDragged() && event.stopPropagation()}
  >
    {children}
  </div>
);
