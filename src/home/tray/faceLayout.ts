/** Diameter of a face. */
export const FACE_SIZE = 70;
const MARGIN = 14;
const FAN = 16;
const APART = 80;

/**
 * How far the faces of the tray, from left to right, stand from the window's right edge: a fan while the tray is closed, a
 * row that fits the window while one of them is answered.
 */
export function faceOffsets(count: number, isOpen: boolean, width: number): number[] {
  const row = Math.min(APART, (width - FACE_SIZE - 2 * MARGIN) / Math.max(1, count - 1));
  return Array.from({ length: count }, (_, index) => MARGIN + (count - 1 - index) * (isOpen ? row : FAN));
}

/** How far the faces of the closed tray reach from the window's right edge. */
export function closedTrayWidth(count: number, width: number): number {
  const [leftmost] = faceOffsets(count, false, width);
  return leftmost === undefined ? 0 : leftmost + FACE_SIZE;
}

/** Whether a touch that has moved so far is, or was, still a tap. */
export const isTap = (dx: number, dy: number): boolean => Math.hypot(dx, dy) <= 8;

export interface Area {
  x: number;
  y: number;
  width: number;
}

/** Whether a face was let go where requests are rejected: there, or anywhere below. */
export const isDropZone = (area: Area | undefined, at: { x: number; y: number }): boolean =>
  area !== undefined && at.y > area.y && at.x >= area.x && at.x <= area.x + area.width;
