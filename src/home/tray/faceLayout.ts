/** Diameter of a face. */
export const FACE_SIZE = 70;
const MARGIN = 14;
const FAN = 16;
const APART = 80;

/**
 * Distances of the faces from the right edge of the window, from left to right. They overlap while the tray is closed,
 * and form a row that fits the window while a panel is open.
 */
export function faceOffsets(count: number, isOpen: boolean, width: number): number[] {
  const row = Math.min(APART, (width - FACE_SIZE - 2 * MARGIN) / Math.max(1, count - 1));
  return Array.from({ length: count }, (_, index) => MARGIN + (count - 1 - index) * (isOpen ? row : FAN));
}

/** Distance from the right edge of the window to the left edge of the faces, while the tray is closed. */
export function closedTrayWidth(count: number, width: number): number {
  const [leftmost] = faceOffsets(count, false, width);
  return leftmost === undefined ? 0 : leftmost + FACE_SIZE;
}

/** Whether a touch that has moved this far still counts as a tap. */
export const isTap = (dx: number, dy: number): boolean => Math.hypot(dx, dy) <= 8;

export interface Area {
  x: number;
  y: number;
  width: number;
}

/** Whether a face was released in the reject zone, or below it. */
export const isDropZone = (area: Area | undefined, at: { x: number; y: number }): boolean =>
  area !== undefined && at.y > area.y && at.x >= area.x && at.x <= area.x + area.width;
