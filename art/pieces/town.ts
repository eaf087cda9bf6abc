/** Town, hills and the people in front of them. */
import { palette as c } from '#/shared/style/palette';
import { at, circle, cloud, gradient, inside, outside, path, rect, seededRandom, spread } from '../kit/svg';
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
  at(0, -26, skyline(375, '#B9A8F5', { seed: 5 })) +
  path('M0 170V104Q80 74 190 92T375 88V170Z', gradient(['#A58BF3', '#7C5AE6'])) +
  path('M0 170V128Q120 98 230 118T375 112V170Z', gradient(['#8B68F0', c.violet])) +
  spread(
    [
      [30, 124],
      [348, 108],
      [300, 116],
    ],
    (x, y) => at(x, y, circle(0, -14, 10, '#5FC08A') + rect(-1.5, -8, 3, 12, 1.5, '#4C32CC')),
  );

const houseTops = [
  (left: number, right: number, top: number) =>
    `M${left} 150V${top + 8}L${(left + right) / 2} ${top - 8}L${right} ${top + 8}V150Z`,
  (left: number, right: number, top: number) => {
    const half = (right - left) / 2;
    return `M${left} 150V${top + 10}A${half} ${half} 0 0 1 ${right} ${top + 10}V150Z`;
  },
  (left: number, right: number, top: number) =>
    `M${left} 150V${top + 4}Q${left} ${top} ${left + 4} ${top}H${right - 4}Q${right} ${top} ${right} ${top + 4}V150Z`,
];

/** a row of houses as one shape, `w` wide and 145 high, whose right end meets its left end; windows are holes */
export const skyline = (w: number, color: string, { seed = 3, low = 108, windows = true, opacity = 1 } = {}) => {
  const random = seededRandom(seed);
  const homes: { wide: number; gap: number }[] = [];
  const length = () => homes.reduce((sum, { wide, gap }) => sum + wide + gap, 0);
  while (length() < w) homes.push({ wide: 24 + random() * 22, gap: random() < 0.5 ? 7 : 3 });
  const fit = w / length();
  const n = (value: number) => +value.toFixed(1);
  let x = 0;
  const row = homes.map(({ wide, gap }) => {
    const [left, right, top] = [n(x), n(x + wide * fit), n(low - random() * 58)];
    const kind = random();
    let outline = houseTops[kind < 0.3 ? 0 : kind < 0.5 ? 1 : 2]?.(left, right, top) ?? '';
    const columns = Math.max(2, Math.floor((right - left - 6) / 9));
    const step = (right - left - 8) / columns;
    for (let y = top + 16; y < 125; y += 12)
      for (let column = 0; column < columns; column++)
        if (random() < 0.62 && windows) outline += `M${n(left + 4 + (column + 0.5) * step - 2.25)} ${n(y)}v6h4.5v-6Z`;
    x += (wide + gap) * fit;
    return outline;
  });
  return path(row.join(''), color, { opacity, 'fill-rule': 'evenodd' });
};

/** the town along the bottom of the question pages, behind the dark hill that carries the page dots */
export const cityFlat = (w = 375) => {
  const crest = `V110Q${w * 0.25} 80 ${w * 0.5} 87T${w} 110V`;
  const front = { seed: 21, low: 92 };
  return (
    inside(
      path(`M0 0${crest}0Z`, ''),
      outside(
        skyline(w, '#000000', { ...front, windows: false }),
        skyline(w, c.white, { seed: 12, low: 66, windows: false, opacity: 0.13 }),
      ) + skyline(w, c.white, { ...front, opacity: 0.26 }),
    ) + path(`M0 146${crest}146Z`, c.ink, { opacity: 0.24 })
  );
};
