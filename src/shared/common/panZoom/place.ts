/** Offset of the content's centre from the window's, in points of the content, and its scale. */
export interface Place {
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
  least: number;
  most: number;
}

const between = (value: number, least: number, most: number) => {
  'worklet';
  return Math.min(most, Math.max(least, value));
};

/** Raises the minimum scale if the content would not fill the window. */
export function frameOf(content: Size, window: Size, smallest: number, largest: number): Frame {
  const least = Math.max(smallest, window.width / content.width, window.height / content.height);
  return { content, window, least, most: Math.max(least, largest) };
}

/** Largest offset from the centre with which the content still fills the window. */
export const roomOf = ({ content, window }: Frame, scale: number) => {
  'worklet';
  return {
    x: Math.max(0, (content.width * scale - window.width) / 2),
    y: Math.max(0, (content.height * scale - window.height) / 2),
  };
};

/** Limits a view to the allowed scale and offset. Its offset is in points of the window. */
export const allowed = (frame: Frame, { x, y, scale }: Place): Place => {
  'worklet';
  const size = between(scale, frame.least, frame.most);
  const room = roomOf(frame, size);
  return { x: between(x, -room.x, room.x), y: between(y, -room.y, room.y), scale: size };
};

/** Zooms by a factor around a point of the window, which stays in place. */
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
