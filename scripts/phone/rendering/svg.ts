import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import type { Props, View } from '../tree/view';
import { colorOf } from './color';

/** Native props of a react-native-svg shape. Only paths and rectangles are drawn: the app uses no others. */
interface Shape extends Props {
  d?: string;
  fill?: { payload?: unknown } | null;
  stroke?: { payload?: unknown } | null;
  strokeWidth?: number | string;
  strokeLinecap?: number;
  strokeLinejoin?: number;
  /** Names of the props that the app has set. A `fill` that is set but empty means no fill; otherwise it is black. */
  propList?: readonly string[];
}

function pathOf({ name, props }: View): Path2D {
  const { d, x = 0, y = 0, width = 0, height = 0 } = props as Shape & Record<string, number>;
  const path = new Path2D(d ?? '');
  if (name.endsWith('Rect')) path.rect(x, y, width, height);
  return path;
}

function drawShape(context: SKRSContext2D, shape: View): void {
  const { fill, stroke, strokeWidth = 1, strokeLinecap = 0, strokeLinejoin = 0, propList = [] } = shape.props as Shape;
  const path = pathOf(shape);
  if (fill || !propList.includes('fill')) {
    context.fillStyle = colorOf(fill?.payload ?? 0xff000000);
    context.fill(path);
  }
  if (!stroke) return;
  context.strokeStyle = colorOf(stroke.payload);
  context.lineWidth = Number.parseFloat(String(strokeWidth));
  context.lineCap = (['butt', 'round', 'square'] as const)[strokeLinecap] ?? 'butt';
  context.lineJoin = (['miter', 'round', 'bevel'] as const)[strokeLinejoin] ?? 'miter';
  context.stroke(path);
}

/** Draws the shapes of an SVG. */
export function drawSvg(context: SKRSContext2D, { children }: View): void {
  for (const child of children) {
    if (child.name.endsWith('Group')) drawSvg(context, child);
    else drawShape(context, child);
  }
}
