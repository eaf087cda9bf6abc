/** Coins, gems and other things that stand in many pictures. Each is drawn round 0,0 and about 100 wide. */
import { palette as c, darker, gold, type HouseName, house, lighter, mix } from '#/shared/style/palette';
import { at, circle, g, gradient, inside, line, path, poly, type Spot, sparkle, spread, star } from '../kit/svg';
import { beast } from './beasts';

type Metal = typeof gold;
export const coin = (metal: Metal = gold, mark = star(0, -1, 21, metal.hi)) =>
  circle(0, 5, 44, metal.deep) +
  circle(0, 0, 44, gradient([metal.light, metal.main])) +
  circle(0, 0, 34, metal.dark) +
  circle(0, 1.5, 32.5, metal.main) +
  at(0, 2.5, g(mark, { opacity: 0.35 }).replaceAll(metal.hi, metal.deep)) +
  mark +
  inside(
    circle(0, 0, 44, ''),
    path('M-46 2L2 -46L16 -46L-46 16Z', c.white, { opacity: 0.4 }) +
      path('M-46 26L26 -46L31 -46L-46 31Z', c.white, { opacity: 0.28 }),
  );

export const gem = (col: string = c.rose) => {
  const hi = lighter(col, 0.72),
    li = lighter(col, 0.4),
    mid = lighter(col, 0.12),
    dk = mix(col, '#8A1F7A', 0.32),
    dp = mix(col, '#5B1470', 0.55);
  // the corners of the flat top, of the girdle from left to right, and the tip
  const [topLeft, top, topRight] = [
    [-25, -34],
    [0, -34],
    [25, -34],
  ];
  const [far, left, right, farRight] = [
    [-46, -9],
    [-20, -9],
    [20, -9],
    [46, -9],
  ];
  const tip = [0, 42];
  const facet = (corners: number[][], color: string, opacity?: number) => path(poly(corners), color, { opacity });
  return (
    path(poly([topLeft, topRight, farRight, tip, far]), mid, {
      stroke: mid,
      'stroke-width': 6,
      'stroke-linejoin': 'round',
    }) +
    facet([topLeft, far, left], li) +
    facet([topLeft, top, left], hi) +
    facet([top, left, right], li) +
    facet([top, topRight, right], mid) +
    facet([topRight, right, farRight], dk) +
    facet([far, left, tip], mid) +
    facet([left, right, tip], col) +
    facet([right, farRight, tip], dp) +
    facet([left, [0, -9], tip], li, 0.45) +
    sparkle(-24, -22, 9)
  );
};

const heaps: Spot[][] = [
  [],
  [[0, 0, 1]],
  [
    [18, -14, 0.68],
    [-18, 14, 0.72],
  ],
  [
    [0, -22, 0.58],
    [24, 16, 0.58],
    [-24, 18, 0.62],
  ],
  [
    [-20, -22, 0.52],
    [22, -20, 0.52],
    [22, 22, 0.52],
    [-22, 20, 0.56],
  ],
  [
    [-25, -25, 0.46],
    [25, -25, 0.46],
    [25, 25, 0.46],
    [-25, 25, 0.46],
    [0, 0, 0.52],
  ],
];
/** one to five things heaped so that they fill a square of 100 */
export const heap = (one: () => string, count: number) =>
  spread(heaps[count] ?? [], (x, y, size) => at(x, y, one(), size));

const shieldPath = 'M0 -92C26 -78 52 -74 78 -76C84 -10 68 52 0 88C-68 52 -84 -10 -78 -76C-52 -74 -26 -78 0 -92Z';
/** the crest of a house, 250 x 250 round 0,0 */
export const crest = (name: HouseName) => {
  const h = house[name],
    title = name.toUpperCase();
  const field = { leonos: ['#7A3B1E', '#4A1E12'], corvus: [h.main, '#8A0C24'], delphinus: ['#0F4E9E', h.deep] }[name];
  return (
    path(shieldPath, gold.deep, { transform: 'translate(0 5)' }) +
    path(shieldPath, gradient([gold.light, gold.main, gold.dark])) +
    g(path(shieldPath, gradient(field), {}), { transform: 'translate(0 0) scale(.89)' }) +
    g(
      inside(
        path(shieldPath, ''),
        path('M0 -100V100H90V-100Z', c.white, { opacity: 0.07 }) +
          [0, 1, 2, 3, 4, 5, 6, 7]
            .map((i) => at(0, -6, path('M0 0L-12 -130H12Z', h.light, { opacity: 0.13 }), 1, i * 45 + 22))
            .join(''),
      ),
      { transform: 'scale(.89)' },
    ) +
    circle(0, -8, 57, h.hi, { opacity: 0.2 }) +
    at(0, -10, beast[name](), 0.98) +
    path('M-92 62L-112 92L-74 88Z', darker(h.dark, 0.35)) +
    path('M92 62L112 92L74 88Z', darker(h.dark, 0.35)) +
    path('M-96 54Q0 78 96 54L92 88Q0 112 -92 88Z', gradient([h.light, h.main])) +
    line('M-90 60Q0 83 90 60', c.white, 2, { opacity: 0.5 }) +
    `<path id="rb${name}" d="M-92 79Q0 103 92 79" fill="none"/><text font-family="Lato" font-weight="900" font-size="23" letter-spacing="2.5" fill="${name === 'leonos' ? '#5A2413' : c.white}" text-anchor="middle"><textPath href="#rb${name}" startOffset="50%">${title}</textPath></text>` +
    at(
      0,
      -101,
      path('M-30 14L-36 -14L-17 -2L0 -22L17 -2L36 -14L30 14Q0 22 -30 14Z', gradient([gold.hi, gold.main]), {
        stroke: gold.dark,
        'stroke-width': 2,
        'stroke-linejoin': 'round',
      }) +
        circle(0, 7, 5, name === 'leonos' ? c.rose : h.main) +
        circle(-17, 5, 3.4, h.light) +
        circle(17, 5, 3.4, h.light),
    )
  );
};

/** an open padlock of one colour: its shackle has swung out to the side, because a raised one looks closed when small */
export const openPadlock = (color: string) =>
  path(
    'M-37 -6H7a9 9 0 0 1 9 9V35a9 9 0 0 1 -9 9H-37a9 9 0 0 1 -9 -9V3a9 9 0 0 1 9 -9ZM-23 19a8 8 0 1 0 16 0a8 8 0 1 0 -16 0Z',
    color,
    {
      'fill-rule': 'evenodd',
    },
  ) + line('M2 -2V-20a19 19 0 0 1 38 0V-4', color, 10);
