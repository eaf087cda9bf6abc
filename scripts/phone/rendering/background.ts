import { Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import type { DeviceProfile } from '../deviceProfiles';
import type { Color, Length, View } from '../tree/view';
import type { Size } from '../window/geometry';
import { borderWidths } from '../window/textLayout';
import { allSides } from '../window/yoga';
import { colorOf } from './color';

export interface Brush {
  context: SKRSContext2D;
  device: DeviceProfile;
}

const corners = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];

export const radiiOf = ({ props }: View, box: Size): number[] =>
  corners.map((corner) => {
    const radius = (props[`border${corner}Radius`] ?? props.borderRadius ?? 0) as Length;
    return typeof radius === 'string' ? (Number.parseFloat(radius) / 100) * Math.min(box.width, box.height) : radius;
  });

/** Returns the rounded outline of a box, inset on each side. */
export function outline(box: Size, radii: readonly number[], inset: readonly number[] = []): Path2D {
  const path = new Path2D();
  const [top = 0, right = 0, bottom = 0, left = 0] = inset;
  const [wide, high] = [Math.max(0, box.width - left - right), Math.max(0, box.height - top - bottom)];
  const lost = [Math.max(top, left), Math.max(top, right), Math.max(bottom, right), Math.max(bottom, left)];
  const inner = radii.map((radius, index) => Math.max(0, radius - lost[index]!));
  if (inner.some((radius) => radius > 0)) path.roundRect(left, top, wide, high, inner);
  else path.rect(left, top, wide, high);
  return path;
}

export const pill = (box: Size): Path2D =>
  outline(
    box,
    corners.map(() => Math.min(box.width, box.height) / 2),
  );

/** Draws clipped to a view's rounded outline. */
export function drawClipped(context: SKRSContext2D, view: View, box: Size, draw: () => void): void {
  context.save();
  context.clip(outline(box, radiiOf(view, box)));
  draw();
  context.restore();
}

interface Shadow {
  offsetX?: number;
  offsetY?: number;
  blurRadius?: number;
  spreadDistance?: number;
  color?: Color;
  inset?: boolean;
}

/** Points. The shape is drawn this far outside the canvas, so that only its shadow is visible. */
const SHADOW_DISTANCE = 4000;

function drawShadow({ context, device: { scale } }: Brush, box: Size, radii: readonly number[], shadow: Shadow): void {
  const { offsetX = 0, offsetY = 0, blurRadius = 0, spreadDistance = 0, color, inset } = shadow;
  if (inset) return;
  context.save();
  // A shadow must not show through a translucent view.
  const outside = outline(box, radii);
  outside.rect(-1000, -1000, box.width + 2000, box.height + 2000);
  context.clip(outside, 'evenodd');
  context.shadowColor = colorOf(color);
  context.shadowBlur = blurRadius * scale;
  context.shadowOffsetX = (offsetX + SHADOW_DISTANCE) * scale;
  context.shadowOffsetY = offsetY * scale;
  context.translate(-SHADOW_DISTANCE, 0);
  context.fillStyle = '#000';
  context.fill(
    outline(
      box,
      radii,
      allSides.map(() => -spreadDistance),
    ),
  );
  context.restore();
}

/** Returns the shadows of `boxShadow`, and of the platform's own props: `elevation` on Android, `shadow…` on iOS. */
function shadowsOf({ platform }: DeviceProfile, { props }: View): Shadow[] {
  const shadows = Array.isArray(props.boxShadow) ? (props.boxShadow as Shadow[]) : [];
  if (!props.backgroundColor) return shadows;
  const { shadowOpacity, shadowOffset, shadowRadius, shadowColor, elevation } = props as Record<string, number>;
  if (platform === 'android') {
    if (!elevation) return shadows;
    return [...shadows, { offsetY: elevation / 2, blurRadius: elevation * 1.5, color: 0x40000000 }];
  }
  if (!shadowOpacity) return shadows;
  const { width = 0, height = 0 } = (shadowOffset ?? {}) as Partial<Size>;
  const alpha = Math.round(255 * Math.min(1, shadowOpacity));
  const color = ((shadowColor ?? 0) & 0xffffff) | (alpha << 24);
  return [...shadows, { offsetX: width, offsetY: height, blurRadius: (shadowRadius ?? 3) * 2, color }];
}

function drawBorder({ context }: Brush, view: View, box: Size, radii: readonly number[]): void {
  const widths = borderWidths(view);
  if (!widths.some((width) => width > 0)) return;
  const { props } = view;
  const colors = allSides.map((side) => colorOf(props[`border${side}Color`] ?? props.borderColor ?? 0xff000000));
  const [top = 0, right = 0, bottom = 0, left = 0] = widths;
  context.save();
  if (props.borderStyle === 'dashed' || props.borderStyle === 'dotted') {
    const dash = props.borderStyle === 'dashed' ? top * 3 : top;
    context.strokeStyle = colors[0]!;
    context.lineWidth = top;
    context.setLineDash([dash, dash]);
    context.stroke(
      outline(
        box,
        radii,
        widths.map((width) => width / 2),
      ),
    );
    context.restore();
    return;
  }
  const ring = outline(box, radii);
  ring.addPath(outline(box, radii, widths));
  if (widths.every((width) => width > 0) && new Set(colors).size === 1) {
    context.fillStyle = colors[0]!;
    context.fill(ring, 'evenodd');
  } else {
    const { width, height } = box;
    const [innerRight, innerBottom] = [width - right, height - bottom];
    const shapes = [
      [0, 0, width, 0, innerRight, top, left, top],
      [width, 0, width, height, innerRight, innerBottom, innerRight, top],
      [width, height, 0, height, left, innerBottom, innerRight, innerBottom],
      [0, height, 0, 0, left, top, left, innerBottom],
    ];
    context.clip(ring, 'evenodd');
    shapes.forEach((shape, index) => {
      if (!widths[index]) return;
      context.beginPath();
      for (let at = 0; at < shape.length; at += 2) context.lineTo(shape[at]!, shape[at + 1]!);
      context.fillStyle = colors[index]!;
      context.fill();
    });
  }
  context.restore();
}

/** Draws the shadow, background and border of a view. */
export function drawBackground(brush: Brush, view: View, box: Size): void {
  const radii = radiiOf(view, box);
  for (const shadow of shadowsOf(brush.device, view)) drawShadow(brush, box, radii, shadow);
  if (view.props.backgroundColor) {
    brush.context.fillStyle = colorOf(view.props.backgroundColor);
    brush.context.fill(outline(box, radii));
  }
  drawBorder(brush, view, box, radii);
}
