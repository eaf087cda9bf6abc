/** The offset of the content's middle from the window's, in the content's own points, and its scale. */
export interface Place {
  x: number;
  y: number;
  scale: number;
}

interface Size {
  width: number;
  height: number;
}

/** Content that is looked at through a window, and between which scales. */
export interface Frame {
  content: Size;
  window: Size;
  least: number;
  most: number;
}

const between = (value: number, least: number, most: number) => {
  'worklet';
  return Math.min(most, Math.max(least, value));
};

/** Content never becomes smaller than the window, whatever was asked for. */
export function frameOf(content: Size, window: Size, smallest: number, largest: number): Frame {
  const least = Math.max(smallest, window.width / content.width, window.height / content.height);
  return { content, window, least, most: Math.max(least, largest) };
}

/** How far the content may be shifted to either side before what lies beyond it would show. */
export const roomOf = ({ content, window }: Frame, scale: number) => {
  'worklet';
  return {
    x: Math.max(0, (content.width * scale - window.width) / 2),
    y: Math.max(0, (content.height * scale - window.height) / 2),
  };
};

/** The nearest allowed view. A view is shifted in points of the window. */
export const allowed = (frame: Frame, { x, y, scale }: Place): Place => {
  'worklet';
  const size = between(scale, frame.least, frame.most);
  const room = roomOf(frame, size);
  return { x: between(x, -room.x, room.x), y: between(y, -room.y, room.y), scale: size };
};

/** Grows or shrinks a view; what lies at this point of the window stays there. */
export const zoomed = (frame: Frame, view: Place, by: number, at: { x: number; y: number }): Place => {
  'worklet';
  const scale = between(view.scale * by, frame.least, frame.most);
  const grown = scale / view.scale;
  const [x, y] = [at.x - frame.window.width / 2, at.y - frame.window.height / 2];
  return allowed(frame, { x: x - (x - view.x) * grown, y: y - (y - view.y) * grown, scale });
};

export const viewOf = (frame: Frame, { x, y, scale }: Place): Place => {
  const size = between(scale, frame.least, frame.most);
  return allowed(frame, { x: x * size, y: y * size, scale: size });
};

export const placeOf = ({ x, y, scale }: Place): Place => ({ x: x / scale, y: y / scale, scale });
