import type { Drawing } from './catalogue';

/** returns the output files of a drawing with their scales: coins.png, coins@2x.png, coins@3x.png */
export const outputs = (file: string, drawing: Drawing): [name: string, scale: number][] =>
  'lottie' in drawing
    ? [[file, 1]]
    : drawing.scales.map((scale, i) => [i ? file.replace(/(\.\w+)$/, `@${scale}x$1`) : file, scale]);
