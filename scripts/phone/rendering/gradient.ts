import type { View } from '../tree/view';
import type { Size } from '../window/geometry';
import { type Brush, outline, radiiOf } from './background';
import { colorOf } from './color';

type Pair = [x: number, y: number];

interface GradientProps {
  colors?: unknown[];
  locations?: number[] | null;
  startPoint?: Pair;
  endPoint?: Pair;
  /** Horizontal and vertical radius of each corner. */
  borderRadii?: number[];
}

export function drawGradient({ context }: Brush, view: View, box: Size): void {
  const { colors = [], locations, startPoint, endPoint, borderRadii } = view.props as GradientProps;
  const [[fromX, fromY], [toX, toY]] = [startPoint ?? [0.5, 0], endPoint ?? [0.5, 1]];
  const gradient = context.createLinearGradient(
    fromX * box.width,
    fromY * box.height,
    toX * box.width,
    toY * box.height,
  );
  colors.forEach((color, index) => {
    gradient.addColorStop(locations?.[index] ?? index / Math.max(1, colors.length - 1), colorOf(color));
  });
  context.fillStyle = gradient;
  const radii = borderRadii?.filter((_, index) => index % 2 === 0);
  context.fill(outline(box, radii ?? radiiOf(view, box)));
}
