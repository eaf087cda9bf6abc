/** Offset of the content's centre from the window's, in points of the content, and its scale. */
export interface Viewport {
  x: number;
  y: number;
  scale: number;
}

interface Size {
  width: number;
  height: number;
}

/** Sizes of the content and of the window, and the allowed scales. */
export interface Frame {
  content: Size;
  window: Size;
  minScale: number;
  maxScale: number;
}

const clamp = (value: number, min: number, max: number) => {
  'worklet';
  return Math.min(max, Math.max(min, value));
};

/** Raises the minimum scale if the content would not fill the window. */
export function frameOf(content: Size, window: Size, smallest: number, largest: number): Frame {
  const minScale = Math.max(smallest, window.width / content.width, window.height / content.height);
  return { content, window, minScale, maxScale: Math.max(minScale, largest) };
}

/** Largest offset from the centre with which the content still fills the window. */
export const maxOffsetOf = ({ content, window }: Frame, scale: number) => {
  'worklet';
  return {
    x: Math.max(0, (content.width * scale - window.width) / 2),
    y: Math.max(0, (content.height * scale - window.height) / 2),
  };
};

/** Limits a view to the allowed scale and offset. Its offset is in points of the window. */
export const clampView = (frame: Frame, { x, y, scale }: Viewport): Viewport => {
  'worklet';
  const size = clamp(scale, frame.minScale, frame.maxScale);
  const room = maxOffsetOf(frame, size);
  return { x: clamp(x, -room.x, room.x), y: clamp(y, -room.y, room.y), scale: size };
};

/** Zooms by a factor around a point of the window, which stays in place. */
export const zoomView = (frame: Frame, view: Viewport, by: number, at: { x: number; y: number }): Viewport => {
  'worklet';
  const scale = clamp(view.scale * by, frame.minScale, frame.maxScale);
  const grown = scale / view.scale;
  const [x, y] = [at.x - frame.window.width / 2, at.y - frame.window.height / 2];
  return clampView(frame, { x: x - (x - view.x) * grown, y: y - (y - view.y) * grown, scale });
};

/** Where something is in the window. */
export type Box = Record<'left' | 'top' | 'right' | 'bottom', number>;

/** Pans just far enough to show a box of the content completely. */
export function revealIn(frame: Frame, view: Viewport, { left, top, right, bottom }: Box): Viewport {
  const shift = (start: number, end: number, size: number) => Math.max(-start, Math.min(0, size - end));
  const { width, height } = frame.window;
  return clampView(frame, { ...view, x: view.x + shift(left, right, width), y: view.y + shift(top, bottom, height) });
}

export const viewOf = (frame: Frame, { x, y, scale }: Viewport): Viewport => {
  const size = clamp(scale, frame.minScale, frame.maxScale);
  return clampView(frame, { x: x * size, y: y * size, scale: size });
};

export const viewportOf = ({ x, y, scale }: Viewport): Viewport => ({ x: x / scale, y: y / scale, scale });
