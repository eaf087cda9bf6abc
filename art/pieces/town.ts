/** Town, hills and the people in front of them. */
import { palette as c, mix } from '../../src/shared/style/palette';
import { at, blend, chance, circle, cloud, g, path, rect, spread } from '../kit/svg';
import { type FriendName, friend } from './friends';

/** sign-in: five friends in a row, 300 x 120 */
export const welcomeRow = () => {
  const stand = (name: FriendName, x: number, size: number, look: Parameters<typeof friend>[1]) =>
    at(x - 100 * size, 118 - 190 * size, friend(name, look), size);
  return (
    stand('coal', 256, 0.45, { right: 'wave', mood: 'joy' }) +
    stand('polly', 43, 0.45, { left: 'wave', right: 'hip', mood: 'joy' }) +
    stand('feddy', 93, 0.47, { left: 'hip', right: 'hip', mood: 'wink' }) +
    stand('max', 208, 0.47, { left: 'hip', right: 'hip' }) +
    stand('harry', 151, 0.52, { left: 'up', right: 'up', mood: 'joy' })
  );
};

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

/** a flat town, `w` wide and 145 high, whose right end meets its left end */
export const skyline = (w: number, color: string, seed = 3) => {
  const random = chance(seed);
  const homes: { wide: number; gap: number }[] = [];
  const length = () => homes.reduce((sum, { wide, gap }) => sum + wide + gap, 0);
  while (length() < w) homes.push({ wide: 22 + random() * 24, gap: random() < 0.4 ? 6 : 0 });
  const fit = w / length();
  let x = 0;
  return homes
    .map(({ wide, gap }) => {
      const [left, width, top] = [x, wide * fit, 109 - random() * 72];
      const tone = mix(color, c.white, random() * 0.25);
      const roof = `M${left} ${top + 1}L${left + width / 2} ${top - 15}L${left + width} ${top + 1}Z`;
      let windows = '';
      for (let y = top + 8; y < 132; y += 11)
        for (let at = left + 5; at < left + width - 6; at += 9)
          if (random() < 0.7) windows += rect(at, y, 4.5, 6, 1, c.white, { opacity: 0.5 });
      x += (wide + gap) * fit;
      return rect(left, top, width, 149 - top, 3, tone) + (random() < 0.3 ? path(roof, tone) : '') + windows;
    })
    .join('');
};

/** the town along the bottom of the question pages: repeated, it fills any width */
export const cityFlat = (w = 375) =>
  g(skyline(w, c.white, 9), { opacity: 0.32 }) +
  g(at(0, 22, skyline(w, c.white, 4), [1, 0.85]), { opacity: 0.5 }) +
  Array.from({ length: 9 }, (_, i) => circle((i * w) / 8, 140, 13 + (i % 2) * 4, c.white, { opacity: 0.6 })).join('');
