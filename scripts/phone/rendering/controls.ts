import type { SKRSContext2D } from '@napi-rs/canvas';
import type { View } from '../tree/view';
import type { Size } from '../window/geometry';
import { pill } from './background';
import { colorOf } from './color';

/** Draws a grey box in place of a view that can't be rendered here, such as a video. */
export function drawPlaceholder(context: SKRSContext2D, words: string, { width, height }: Size): void {
  context.fillStyle = 'rgba(128,128,128,0.35)';
  context.fillRect(0, 0, width, height);
  context.fillStyle = '#333';
  context.font = '9px sans-serif';
  context.fillText(words, 4, 12, Math.max(0, width - 8));
}

export function drawSwitch(context: SKRSContext2D, { props }: View, box: Size): void {
  const isOn = Boolean(props.value ?? props.on);
  context.fillStyle = isOn ? colorOf(props.onTintColor ?? props.trackTintColor ?? 0xff34c759) : '#d8d8dc';
  context.fill(pill(box));
  context.fillStyle = '#fff';
  context.beginPath();
  const radius = Math.max(0, box.height / 2 - 2);
  context.arc(isOn ? box.width - radius - 2 : radius + 2, box.height / 2, radius, 0, 2 * Math.PI);
  context.fill();
}

export function drawSpinner(context: SKRSContext2D, { props }: View, { width, height }: Size): void {
  const size = Math.min(width, height);
  context.strokeStyle = colorOf(props.color ?? 0xff999999);
  context.lineWidth = size / 10;
  context.beginPath();
  context.arc(width / 2, height / 2, size * 0.4, 0, 4.5);
  context.stroke();
}
