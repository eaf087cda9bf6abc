import type { ReactNode } from 'react';

interface Props {
  onDown: () => void;
  /** Whether the content has moved since then. */
  wasDragged: () => boolean;
  onZoom: (by: number, at: { x: number; y: number }) => void;
  children: ReactNode;
}

/** What a mouse needs in a browser: its wheel zooms, it drags the content instead of a picture, and a drag is no click. */
export const MouseArea = ({ onDown, wasDragged, onZoom, children }: Props) => (
  <div
    style={{ display: 'contents' }}
    onWheel={({ deltaY, clientX, clientY }) => onZoom(Math.exp(-deltaY / 400), { x: clientX, y: clientY })}
    onDragStart={(event) => event.preventDefault()}
    onPointerDownCapture={onDown}
    // A mouse that comes up over the button where it went down has clicked it, however far the content has moved.
    onClickCapture={(event) => wasDragged() && event.stopPropagation()}
  >
    {children}
  </div>
);
