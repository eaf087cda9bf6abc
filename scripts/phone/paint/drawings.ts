import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import type { Props, View } from '../tree/view';
import type { Size } from '../window/geometry';
import { colorOf } from './color';

/** What react-native-svg says about a shape, and what shapes take from the group around them. */
interface Shape {
  d?: string;
  matrix?: [number, number, number, number, number, number];
  fill?: unknown;
  fillRule?: number;
  stroke?: unknown;
  strokeWidth?: number | string;
  strokeLinecap?: number;
  strokeLinejoin?: number;
}

const inkOf = (value: unknown): string =>
  colorOf(value !== null && typeof value === 'object' ? (value as { payload?: unknown }).payload : value);

function pathOf(name: string, props: Props & Shape): Path2D | undefined {
  const at = (key: string) => Number.parseFloat((props[key] ?? '0') as string) || 0;
  if (name.endsWith('Path')) return new Path2D(props.d ?? '');
  const path = new Path2D();
  if (name.endsWith('Rect')) path.rect(at('x'), at('y'), at('width'), at('height'));
  else if (name.endsWith('Circle')) path.arc(at('cx'), at('cy'), at('r'), 0, 2 * Math.PI);
  else if (name.endsWith('Line')) {
    path.moveTo(at('x1'), at('y1'));
    path.lineTo(at('x2'), at('y2'));
  } else return undefined;
  return path;
}

function drawShape(context: SKRSContext2D, { name, props, children }: View, around: Props): void {
  const own = Object.entries(props).filter(([, value]) => value != null);
  const said: Props & Shape = { ...around, ...Object.fromEntries(own) };
  const { fill = 0xff000000, fillRule, stroke, strokeWidth = 1, strokeLinecap = 0, strokeLinejoin = 0 } = said;
  context.save();
  if (props.matrix) context.transform(...(props as Shape).matrix!);
  const path = pathOf(name, said);
  if (path && fill && !name.endsWith('Line')) {
    context.fillStyle = inkOf(fill);
    context.fill(path, fillRule === 0 ? 'evenodd' : 'nonzero');
  }
  if (path && stroke) {
    context.strokeStyle = inkOf(stroke);
    context.lineWidth = Number.parseFloat(String(strokeWidth));
    context.lineCap = (['butt', 'round', 'square'] as const)[strokeLinecap] ?? 'butt';
    context.lineJoin = (['miter', 'round', 'bevel'] as const)[strokeLinejoin] ?? 'miter';
    context.stroke(path);
  }
  const { matrix: _, ...handedOn } = said;
  for (const child of children) drawShape(context, child, handedOn);
  context.restore();
}

/** The shapes of a drawing, as large as its view. */
export function drawDrawing(context: SKRSContext2D, { props, children }: View, box: Size): void {
  const { vbWidth, vbHeight, minX = 0, minY = 0 } = props as Record<string, number>;
  context.save();
  if (vbWidth && vbHeight) {
    const by = Math.min(box.width / vbWidth, box.height / vbHeight);
    context.translate((box.width - vbWidth * by) / 2, (box.height - vbHeight * by) / 2);
    context.scale(by, by);
    context.translate(-minX, -minY);
  }
  for (const child of children) drawShape(context, child, {});
  context.restore();
}
