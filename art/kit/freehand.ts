/** Imitates drawings made with a finger on a phone: shaky strokes, and outlines filled by scribbling. */
import { line, seededRandom } from './svg';

export const crayons = { ink: '#2B2155', red: '#F2415E', blue: '#2A8CF2', green: '#46B257', yellow: '#FFBE1F' };
type Crayon = keyof typeof crayons;
type Point = [x: number, y: number];

/** parses "10 20 30 40 / 50 60 70 80": the points of strokes, which a slash separates */
const strokes = (text: string) =>
  text.split('/').map((part) => {
    const n = part.trim().split(/\s+/).map(Number);
    return Array.from({ length: n.length / 2 }, (_, i): Point => [n[i * 2] ?? 0, n[i * 2 + 1] ?? 0]);
  });

/** returns a path through the midpoints between the points, which rounds all corners */
const smooth = ([first = [0, 0], ...rest]: Point[]) => {
  const n = (value: number) => value.toFixed(1);
  let from = first;
  let d = `M${n(from[0])} ${n(from[1])}`;
  for (const to of rest) {
    d += `Q${n(from[0])} ${n(from[1])} ${n((from[0] + to[0]) / 2)} ${n((from[1] + to[1]) / 2)}`;
    from = to;
  }
  return `${d}L${n(from[0] + 0.1)} ${n(from[1])}`;
};

/** capital letters of one or more strokes in a box of 4 x 6 */
const letters: Record<string, string> = {
  A: '0 6 2 0 4 6 / 1 4 3 4',
  B: '0 0 0 6 / 0 0 3 0 3 3 0 3 / 0 3 4 3 4 6 0 6',
  C: '4 1 2 0 0 1 0 5 2 6 4 5',
  D: '0 0 0 6 / 0 0 3 0 4 3 3 6 0 6',
  E: '4 0 0 0 0 6 4 6 / 0 3 3 3',
  F: '4 0 0 0 0 6 / 0 3 3 3',
  G: '4 1 2 0 0 1 0 5 2 6 4 5 4 3 2 3',
  H: '0 0 0 6 / 4 0 4 6 / 0 3 4 3',
  I: '2 0 2 6',
  J: '4 0 4 5 2 6 0 5',
  K: '0 0 0 6 / 4 0 0 3 4 6',
  L: '0 0 0 6 4 6',
  M: '0 6 0 0 2 3 4 0 4 6',
  N: '0 6 0 0 4 6 4 0',
  O: '2 0 0 1 0 5 2 6 4 5 4 1 2 0',
  P: '0 6 0 0 4 0 4 3 0 3',
  R: '0 6 0 0 4 0 4 3 0 3 4 6',
  S: '4 1 2 0 0 1 1 3 4 4 3 6 0 5',
  T: '0 0 4 0 / 2 0 2 6',
  U: '0 0 0 5 2 6 4 5 4 0',
  V: '0 0 2 6 4 0',
  W: '0 0 1 6 2 2 3 6 4 0',
  X: '0 0 4 6 / 4 0 0 6',
  Y: '0 0 2 3 4 0 / 2 3 2 6',
  Z: '0 0 4 0 0 6 4 6',
  '1': '1 1 2 0 2 6',
  '2': '0 1 2 0 4 1 0 6 4 6',
  '3': '0 0 3 0 4 1 2 3 4 4 3 6 0 6',
  '8': '2 3 0 1 2 0 4 1 2 3 0 5 2 6 4 5 2 3',
  '9': '4 2 2 3 0 2 1 0 4 0 4 6',
  '%': '4 0 0 6 / 0 0 1 1 / 3 5 4 6',
  '!': '2 0 2 4 / 2 6 2 6',
  '?': '0 1 2 0 4 1 2 4 / 2 6 2 6',
};

/** returns functions that draw in one person's style. `shakiness` 1 is a steady hand */
export const freehand = (seed: number, shakiness = 1) => {
  const random = seededRandom(seed);
  for (let i = 0; i < 5; i++) random();
  const off = (by: number) => (random() - 0.5) * 2 * by * shakiness;
  /** bends long strokes once or twice */
  const wander = (points: Point[], by: number) =>
    points.flatMap(([x, y], i): Point[] => {
      const [before, next] = [points[i - 1], points[i + 1]];
      const here: Point = [x + off(by), y + off(by)];
      if (!next) return [here];
      const [dx, dy] = [next[0] - x, next[1] - y];
      // a point that occurs twice stays a sharp corner
      const [fx, fy] = before ? [x - before[0], y - before[1]] : [dx, dy];
      const sharp = dx * fx + dy * fy < 0.22 * Math.hypot(dx, dy) * Math.hypot(fx, fy);
      const steps = Math.max(1, Math.round(Math.hypot(dx, dy) / 34));
      const between = Array.from({ length: steps - 1 }, (_, k): Point => {
        const share = (k + 1) / steps;
        return [x + dx * share + off(by), y + dy * share + off(by)];
      });
      return sharp ? [here, here, ...between] : [here, ...between];
    });
  const pen = (text: string, color: Crayon = 'ink', w = 7, by = 1.6) =>
    strokes(text)
      .map((points) => line(smooth(wander(points, by)), crayons[color], w))
      .join('');
  return {
    pen,
    /** a circle whose end overlaps its start */
    ring: (x: number, y: number, rx: number, ry = rx, color: Crayon = 'ink', w = 7) => {
      const from = -1.9 + off(0.5);
      const points = Array.from({ length: 14 }, (_, i): Point => {
        const turn = from + (i / 12) * Math.PI * 2;
        const size = 1 + (i - 6) * 0.007 * shakiness;
        return [x + Math.cos(turn) * rx * size + off(1), y + Math.sin(turn) * ry * size + off(1)];
      });
      return line(smooth(points), crayons[color], w);
    },
    dot: (x: number, y: number, r: number, color: Crayon = 'ink') => line(`M${x} ${y}l.1 .1`, crayons[color], r * 2),
    /** fills an outline by scribbling */
    rub: (text: string, color: Crayon, w = 11, degrees = -38, gap = 1) =>
      strokes(text)
        .map((outline) => {
          const turn = (degrees * Math.PI) / 180;
          const spin = ([x, y]: Point, by: number): Point => [
            x * Math.cos(by) - y * Math.sin(by),
            x * Math.sin(by) + y * Math.cos(by),
          ];
          const shape = outline.map((point) => spin(point, -turn));
          const heights = shape.map(([, y]) => y);
          const way: Point[] = [];
          for (let y = Math.min(...heights) + w * 0.4; y < Math.max(...heights); y += w * gap) {
            const edges = shape
              .flatMap(([x1, y1], i) => {
                const [x2, y2] = shape[(i + 1) % shape.length] ?? [x1, y1];
                return y1 > y !== y2 > y ? [x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)] : [];
              })
              .sort((a, b) => a - b);
            const [left = 0, right = left] = [edges[0], edges.at(-1)];
            const ends: Point[] = [
              [left + w * 0.3 + off(3), y + off(1)],
              [right - w * 0.3 + off(3), y + off(1)],
            ];
            if (edges.length) way.push(...(way.length % 4 ? ends.reverse() : ends));
          }
          return line(
            `M${way
              .map((point) =>
                spin(point, turn)
                  .map((v) => v.toFixed(1))
                  .join(' '),
              )
              .join('L')}`,
            crayons[color],
            w,
          );
        })
        .join(''),
    /** writes capital letters, `tall` high, from the upper left */
    write: (x: number, y: number, text: string, tall: number, color: Crayon = 'ink', w = 6) =>
      text
        .split('')
        .map((letter, i) => {
          const unit = tall / 6;
          const place = strokes(letters[letter] ?? '0 0')
            .map((points) => points.map(([px, py]) => `${x + (i * 5.6 + px) * unit} ${y + py * unit}`).join(' '))
            .join('/');
          return letter === ' ' ? '' : pen(place, color, w, tall * 0.03);
        })
        .join(''),
  };
};
