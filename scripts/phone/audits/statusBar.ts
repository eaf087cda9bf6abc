import type { Canvas } from '@napi-rs/canvas';
import { contrastWithWhite } from '../../../src/shared/style/palette';
import { statusBarIcons } from '../rendering/systemBars';
import type { Box } from '../window/geometry';
import type { Window } from '../window/Window';

/** Lowest contrast ratio at which the icons are readable. */
const MIN_CONTRAST = 3;

/** Returns the average colour of a part of the screenshot. */
function averageColor(canvas: Canvas, scale: number, { x, y, width, height }: Box): string {
  const { data } = canvas.getContext('2d').getImageData(x * scale, y * scale, width * scale, height * scale);
  const sums = [0, 0, 0];
  for (let at = 0; at < data.length; at += 4) sums.forEach((sum, part) => (sums[part] = sum + data[at + part]!));
  const parts = sums.map((sum) => Math.round((4 * sum) / data.length).toString(16));
  return `#${parts.map((part) => part.padStart(2, '0')).join('')}`;
}

/** Returns a message for each status bar icon that has too little contrast to the app behind it. */
export function unreadableStatusBar({ device, hasStatusBar, hasLightStatusBar }: Window, canvas: Canvas): string[] {
  if (!hasStatusBar) return [];
  return Object.entries(statusBarIcons(device)).flatMap(([name, box]) => {
    const background = averageColor(canvas, device.scale, box);
    const white = contrastWithWhite(background);
    const contrast = hasLightStatusBar ? white : 21 / white;
    return contrast < MIN_CONTRAST
      ? `The ${name} is ${hasLightStatusBar ? 'white' : 'black'} on ${background}: ${contrast.toFixed(1)}`
      : [];
  });
}
