/** Town, hills and the people in front of them. */
import { palette as c, mix } from '../../src/shared/style/palette';
import { at, blend, chance, circle, cloud, g, path, rect, spread } from '../kit/svg';
import { friend, type FriendName, type Mood, type Arm } from './friends';

/** sign-in: six friends in a row, 300 x 120 */
export const welcomeRow = () =>
  (
    [
      ['coal', 252, 'wave', 'joy', 0.47],
      ['polly', 48, 'hip', 'joy', 0.47],
      ['feddy', 100, 'hip', 'wink', 0.49],
      ['max', 202, 'hip', 'happy', 0.49],
      ['harry', 151, 'up', 'joy', 0.55],
    ] as [FriendName, number, Arm, Mood, number][]
  )
    .map(([n, x, r, m, s]) =>
      at(
        x - 100 * s,
        118 - 190 * s,
        friend(n, { right: r, left: n === 'polly' ? 'wave' : r === 'up' ? 'up' : 'down', mood: m }),
        s,
      ),
    )
    .join('');
/** the hills they stand on, 375 x 170 */
export const welcomeHills = () =>
  cloud(60, 46, 0.5, c.white, { opacity: 0.5 }) +
  cloud(310, 34, 0.6, c.white, { opacity: 0.5 }) +
  at(0, -26, skyline(375, '#B9A8F5', 5)) +
  path('M0 170V104Q80 74 190 92T375 88V170Z', blend(['#A58BF3', '#7C5AE6'])) +
  path('M0 170V128Q120 98 230 118T375 112V170Z', blend(['#8B68F0', c.violet])) +
  spread(
    [
      [30, 124],
      [348, 108],
      [300, 116],
    ],
    (x, y) => at(x, y, circle(0, -14, 10, '#5FC08A') + rect(-1.5, -8, 3, 12, 1.5, '#4C32CC')),
  );

/** flat town along the bottom of the question pages */
export const skyline = (w: number, col: string, seed = 3) => {
  const r = chance(seed);
  let b = '',
    x = -10;
  while (x < w + 10) {
    const bw = 22 + r() * 24,
      bh = 36 + r() * 72,
      tone = mix(col, c.white, r() * 0.25);
    b +=
      rect(x, 145 - bh, bw, bh + 4, 3, tone) +
      (r() < 0.3 ? path(`M${x} ${146 - bh}L${x + bw / 2} ${130 - bh}L${x + bw} ${146 - bh}Z`, tone) : '');
    for (let q = 145 - bh + 8; q < 132; q += 11)
      for (let k = x + 5; k < x + bw - 6; k += 9)
        b += r() < 0.7 ? rect(k, q, 4.5, 6, 1, c.white, { opacity: 0.5 }) : '';
    x += bw + (r() < 0.4 ? 6 : 0);
  }
  return b;
};
export const cityFlat = (w = 375) =>
  g(skyline(w, c.white, 9), { opacity: 0.32 }) +
  g(at(0, 22, skyline(w, c.white, 4), [1, 0.85]), { opacity: 0.5 }) +
  Array.from({ length: 9 }, (_, i) => circle(i * 46 + 8, 140, 13 + (i % 3) * 3, c.white, { opacity: 0.6 })).join('');
