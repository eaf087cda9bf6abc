import { type Canvas, createCanvas, LottieAnimation } from '@napi-rs/canvas';
import type { View } from '../tree/view';
import type { Size } from '../window/geometry';
import { drawStandIn } from './controls';
import { type Brush, within } from './ground';

interface Film {
  animation: LottieAnimation;
  /** The last frame that was drawn: most films stand still on pictures. */
  frame?: { key: string; canvas: Canvas };
}

/** Nothing for those that can't be drawn here. */
const films = new Map<string, Film | undefined>();

function filmOf(source: string): Film | undefined {
  if (!films.has(source)) {
    try {
      films.set(source, { animation: LottieAnimation.loadFromData(source) });
    } catch {
      films.set(source, undefined);
    }
  }
  return films.get(source);
}

/** A film knows nothing of where it is drawn, so it gets a canvas of its own. */
function frameOf(film: Film, moment: number, wide: number, high: number): Canvas {
  const key = [moment, wide, high].join();
  if (film.frame?.key !== key) {
    const canvas = createCanvas(wide, high);
    film.animation.seek(moment);
    film.animation.render(canvas.getContext('2d'), { x: 0, y: 0, width: wide, height: high });
    film.frame = { key, canvas };
  }
  return film.frame.canvas;
}

interface Said {
  sourceJson?: string;
  autoPlay?: boolean;
  loop?: boolean;
  progress?: number;
  resizeMode?: string;
}

/** A film that plays by itself and once is shown as it ends, any other as it begins. */
export function drawFilm({ context, look: { scale } }: Brush, view: View, box: Size): void {
  const { sourceJson, autoPlay, loop, progress = 0, resizeMode = 'contain' } = view.props as Said;
  if (!sourceJson) return;
  const film = filmOf(sourceJson);
  if (!film) return drawStandIn(context, 'film', box);
  const { width, height } = film.animation;
  const ratios = [box.width / width, box.height / height];
  const by = resizeMode === 'cover' ? Math.max(...ratios) : Math.min(...ratios);
  const [wide, high] = [width * by, height * by];
  if (!(wide > 0 && high > 0)) return;
  const frame = frameOf(film, autoPlay && !loop ? 0.999 : progress, Math.ceil(wide * scale), Math.ceil(high * scale));
  within(context, { ...view, props: {} }, box, () =>
    context.drawImage(frame, (box.width - wide) / 2, (box.height - high) / 2, wide, high),
  );
}
