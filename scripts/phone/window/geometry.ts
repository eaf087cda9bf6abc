import type { Length, Props } from '../tree/view';

export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}
export type Box = Point & Size;
export interface Sides {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A 2D transform, in the order of a canvas's `setTransform`. */
export type Matrix = readonly [a: number, b: number, c: number, d: number, e: number, f: number];

export const identity: Matrix = [1, 0, 0, 1, 0, 0];

export const multiply = ([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
];

export const moved = (matrix: Matrix, x: number, y: number): Matrix => multiply(matrix, [1, 0, 0, 1, x, y]);

/** Returns `undefined` for a transform that scales to 0. */
export const invert = ([a, b, c, d, e, f]: Matrix): Matrix | undefined => {
  const size = a * d - b * c;
  return size ? [d / size, -b / size, -c / size, a / size, (c * f - d * e) / size, (b * e - a * f) / size] : undefined;
};

export const apply = ([a, b, c, d, e, f]: Matrix, x: number, y: number): Point => ({
  x: a * x + c * y + e,
  y: b * x + d * y + f,
});

/** Returns the bounding box of a transformed box. */
export function around(matrix: Matrix, { width, height }: Size): Sides {
  const corners = [
    apply(matrix, 0, 0),
    apply(matrix, width, 0),
    apply(matrix, 0, height),
    apply(matrix, width, height),
  ];
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) };
}

/** Resolves a length in points or percent ("50%"). */
export const lengthIn = (value: Length | undefined, whole: number): number =>
  typeof value === 'string' ? (Number.parseFloat(value) / 100) * whole : (value ?? 0);

const angleOf = (value: Length): number =>
  String(value).endsWith('rad') ? Number.parseFloat(String(value)) : (Number.parseFloat(String(value)) * Math.PI) / 180;

const turned = (value: Length): Matrix => {
  const [sin, cos] = [Math.sin(angleOf(value)), Math.cos(angleOf(value))];
  return [cos, sin, -sin, cos, 0, 0];
};

const asMatrix = (m: readonly number[]): Matrix => {
  const places = m.length === 16 ? [0, 1, 4, 5, 12, 13] : [0, 1, 3, 4, 6, 7];
  return places.map((place) => m[place]) as unknown as Matrix;
};

/** The transforms of React Native, in 2D: a rotation around the x or y axis makes a view flatter. */
const steps: Record<string, (value: never, box: Size) => Matrix> = {
  translate: ([x, y]: Length[], box) => [1, 0, 0, 1, lengthIn(x, box.width), lengthIn(y, box.height)],
  translateX: (x: Length, box) => [1, 0, 0, 1, lengthIn(x, box.width), 0],
  translateY: (y: Length, box) => [1, 0, 0, 1, 0, lengthIn(y, box.height)],
  scale: (by: number) => [by, 0, 0, by, 0, 0],
  scaleX: (by: number) => [by, 0, 0, 1, 0, 0],
  scaleY: (by: number) => [1, 0, 0, by, 0, 0],
  rotate: turned,
  rotateZ: turned,
  rotateX: (angle: Length) => [1, 0, 0, Math.cos(angleOf(angle)), 0, 0],
  rotateY: (angle: Length) => [Math.cos(angleOf(angle)), 0, 0, 1, 0, 0],
  skewX: (angle: Length) => [1, 0, Math.tan(angleOf(angle)), 1, 0, 0],
  skewY: (angle: Length) => [1, Math.tan(angleOf(angle)), 0, 1, 0, 0],
  matrix: asMatrix,
};

/** Returns a view's `transform` as a matrix, relative to its upper left corner. */
export function transformOf({ transform, transformOrigin }: Props, box: Size): Matrix {
  if (!Array.isArray(transform) || !transform.length) return identity;
  const [x = '50%', y = '50%'] = transformOrigin ?? [];
  const [across, down] = [lengthIn(x, box.width), lengthIn(y, box.height)];
  let matrix = moved(identity, across, down);
  for (const [name, value] of transform.flatMap((one: Record<string, never>) => Object.entries(one))) {
    const step = steps[name];
    if (value != null && step) matrix = multiply(matrix, step(value, box));
  }
  return moved(matrix, -across, -down);
}
