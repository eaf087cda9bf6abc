/** Boxes and chests, drawn upwards from the middle of their base. */
import { palette as c, darker, gold } from '#/shared/style/palette';
import { at, circle, ellipse, gradient, inside, path, rect } from '../kit/svg';
import { coin, gem } from './things';

const ribbon = () => gradient([gold.light, gold.main]);

/** the lower part of a gift box, 132 x 84 */
export const boxBody = () => {
  const front = 'M-60 -78H60L56 -8Q55 0 47 0H-47Q-55 0 -56 -8Z';
  return (
    path(front, gradient(['#FF8FAB', c.rose, '#E8527A'])) +
    inside(
      path(front, ''),
      rect(22, -90, 60, 100, 0, '#8A1F5A', { opacity: 0.14 }) +
        rect(-13, -90, 26, 100, 0, ribbon()) +
        rect(-70, -80, 140, 11, 0, '#8A1F5A', { opacity: 0.22 }) +
        ellipse(-42, -48, 7, 18, c.white, { opacity: 0.22 }),
    )
  );
};

/** its lid with a bow, 140 x 78 */
export const boxLid = () =>
  rect(-68, -25, 136, 27, 8, gradient(['#FFA3BA', c.rose])) +
  rect(-14, -25, 28, 27, 0, ribbon()) +
  rect(-62, -21, 46, 5, 2.5, c.white, { opacity: 0.35 }) +
  path('M0 -24C-12 -66 -58 -70 -54 -42C-50 -24 -20 -24 0 -24Z', gold.light) +
  path('M0 -24C12 -66 58 -70 54 -42C50 -24 20 -24 0 -24Z', gold.main) +
  path('M-8 -28C-16 -48 -40 -54 -40 -42C-38 -32 -20 -28 -8 -28Z', gold.dark) +
  path('M8 -28C16 -48 40 -54 40 -42C38 -32 20 -28 8 -28Z', gold.dark) +
  circle(0, -28, 10, gold.hi);

/** an open treasure chest full of gems, 130 x 120 */
export const chest = (gems: number) => {
  const wood = gradient(['#B4703F', '#8A4B2A']);
  const heap =
    gems === 1
      ? [
          [0, -72, 0.62],
          [-34, -62, 0.36],
          [34, -62, 0.36],
        ]
      : [
          [-22, -76, 0.6],
          [24, -78, 0.6],
          [0, -62, 0.46],
          [-46, -60, 0.34],
          [46, -60, 0.34],
        ];
  return (
    path('M-58 -54V-74C-58 -108 -34 -118 0 -118C34 -118 58 -108 58 -74V-54Z', '#5A2E1C', {
      stroke: gold.dark,
      'stroke-width': 7,
    }) +
    heap.map(([x = 0, y = 0, size]) => at(x, y, gem(), size)).join('') +
    rect(-62, -54, 124, 54, 8, wood) +
    rect(-62, -54, 124, 10, 4, gold.main) +
    [-46, 34].map((x) => rect(x, -54, 12, 54, 2, gold.main)).join('') +
    rect(22, -44, 40, 44, 6, darker('#8A4B2A', 0.4), { opacity: 0.18 }) +
    rect(-12, -50, 24, 26, 6, gold.light, { stroke: gold.deep, 'stroke-width': 2 }) +
    circle(0, -39, 4, gold.deep)
  );
};

/** the sample reward: a gift card with a coin */
export const giftCard = () =>
  at(
    60,
    62,
    rect(-46, -30, 92, 62, 11, gradient(['#9B7BF0', c.violet]), { transform: 'rotate(-8)' }) +
      at(0, 0, rect(-46, -14, 92, 12, 0, c.sun) + rect(-36, 8, 40, 6, 3, c.white, { opacity: 0.7 }), 1, -8) +
      at(24, 18, coin(), 0.42),
  );
