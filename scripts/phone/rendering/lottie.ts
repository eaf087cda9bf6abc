import { type Canvas, createCanvas, LottieAnimation } from '@napi-rs/canvas';
import type { View } from '../tree/view';
import type { Size } from '../window/geometry';
import { type Brush, drawClipped } from './background';
import { drawPlaceholder } from './controls';

interface LoadedLottie {
  animation: LottieAnimation;
  /** The last rendered frame: most screenshots show the same one again. */
  frame?: { key: string; canvas: Canvas };
}

/** `undefined` for animations that can't be rendered here. */
const loaded = new Map<string, LoadedLottie | undefined>();

function lottieOf(source: string): LoadedLottie | undefined {
  if (!loaded.has(source)) {
    try {
      loaded.set(source, { animation: LottieAnimation.loadFromData(source) });
    } catch {
      loaded.set(source, undefined);
    }
  }
  return loaded.get(source);
}

/** Renders a frame on its own canvas, because the Lottie renderer ignores the transform of the screen's. */
function frameOf(lottie: LoadedLottie, moment: number, wide: number, high: number): Canvas {
  const key = [moment, wide, high].join();
  if (lottie.frame?.key !== key) {
    const canvas = createCanvas(wide, high);
    lottie.animation.seek(moment);
    lottie.animation.render(canvas.getContext('2d'), { x: 0, y: 0, width: wide, height: high });
    lottie.frame = { key, canvas };
  }
  return lottie.frame.canvas;
}

interface LottieProps {
  sourceJson?: string;
  autoPlay?: boolean;
  loop?: boolean;
  progress?: number;
  resizeMode?: string;
}

/** Draws the last frame of an animation that plays automatically and only once, else the frame at `progress`. */
export function drawLottie({ context, device: { scale } }: Brush, view: View, box: Size): void {
  const { sourceJson, autoPlay, loop, progress = 0, resizeMode = 'contain' } = view.props as LottieProps;
  if (!sourceJson) return;
  const lottie = lottieOf(sourceJson);
  if (!lottie) return drawPlaceholder(context, 'animation', box);
  const { width, height } = lottie.animation;
  const ratios = [box.width / width, box.height / height];
  const by = resizeMode === 'cover' ? Math.max(...ratios) : Math.min(...ratios);
  const [wide, high] = [width * by, height * by];
  if (!(wide > 0 && high > 0)) return;
  const frame = frameOf(lottie, autoPlay && !loop ? 0.999 : progress, Math.ceil(wide * scale), Math.ceil(high * scale));
  drawClipped(context, { ...view, props: {} }, box, () =>
    context.drawImage(frame, (box.width - wide) / 2, (box.height - high) / 2, wide, high),
  );
}
