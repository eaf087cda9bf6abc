/** Coins, gems and other things that stand in many pictures. Each is drawn round 0,0 and about 100 wide. */
import { palette as c, gold, house, mix, lighter, darker, type HouseName } from '../../src/shared/style/palette';
import { at, blend, circle, ellipse, g, inside, line, path, poly, sparkle, star, spread, type Spot } from '../kit/svg';

type Metal = typeof gold;
export const coin = (metal: Metal = gold, mark = star(0, -1, 21, metal.hi)) =>
  circle(0, 5, 44, metal.deep) +
  circle(0, 0, 44, blend([metal.light, metal.main])) +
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

/** the raven, the dolphin and the lion, heads for crests, flags and badges */
export const beast: Record<HouseName, () => string> = {
  leonos: () => {
    const h = house.leonos,
      mane = [];
    for (let i = 0; i < 14; i++)
      mane.push(
        at(0, 0, path('M-11 -30Q-9 -54 0 -58Q9 -54 11 -30Z', i % 2 ? '#B4530F' : '#CF6A14'), 1, (i * 360) / 14 + 12),
      );
    return (
      mane.join('') +
      circle(0, 0, 38, '#CF6A14') +
      circle(-24, -25, 11, h.main) +
      circle(24, -25, 11, h.main) +
      circle(-24, -24, 5.5, '#8C3B12') +
      circle(24, -24, 5.5, '#8C3B12') +
      path(
        'M0 -34C22 -34 33 -18 32 2C31 22 18 36 0 36C-18 36 -31 22 -32 2C-33 -18 -22 -34 0 -34Z',
        blend([h.light, h.main]),
      ) +
      ellipse(-9, 17, 12, 11, '#FFF3CF') +
      ellipse(9, 17, 12, 11, '#FFF3CF') +
      path('M-8 4Q0 0 8 4Q7 13 0 15Q-7 13 -8 4Z', '#5A2413') +
      line('M0 15V20M0 20Q-5 26 -10 22M0 20Q5 26 10 22', '#5A2413', 2.6) +
      ellipse(-15, -5, 4.2, 5.4, c.ink) +
      ellipse(15, -5, 4.2, 5.4, c.ink) +
      circle(-13.6, -7, 1.6, c.white) +
      circle(16.4, -7, 1.6, c.white) +
      line('M-22 -15Q-15 -19 -9 -14M22 -15Q15 -19 9 -14', '#B4530F', 3.4) +
      path('M-5 -33Q0 -22 5 -33Z', '#CF6A14')
    );
  },
  corvus: () => {
    const b = '#2A2440',
      b2 = '#453B69',
      b3 = '#6A5E97';
    return (
      path(
        'M-50 38C-46 12 -42 -6 -30 -22C-20 -36 -4 -44 12 -40C26 -36 33 -25 33 -13C33 2 25 10 24 22C23 32 27 42 30 50C4 58 -30 54 -50 38Z',
        blend([b2, b]),
      ) +
      path('M-50 38C-40 34 -33 26 -28 16C-25 27 -18 33 -10 36C-18 40 -22 44 -24 51C-36 48 -44 44 -50 38Z', b3, {
        opacity: 0.55,
      }) +
      path('M-14 52C-8 44 -4 36 -3 26C3 36 12 42 22 44L30 50C16 56 -2 56 -14 52Z', b3, { opacity: 0.35 }) +
      path('M-22 -31C-30 -38 -34 -46 -33 -53C-26 -50 -20 -46 -14 -40Z', b2) +
      path('M-11 -38C-15 -46 -15 -53 -12 -59C-6 -54 -2 -48 1 -41Z', b2) +
      path('M26 -28C42 -30 56 -20 62 -6C50 -9 40 -7 30 -5C33 -12 32 -21 26 -28Z', '#FFC22E') +
      path('M30 -5C40 -7 50 -9 62 -6C54 0 40 5 29 4Z', '#E58A12') +
      circle(13, -20, 9.5, house.corvus.light) +
      circle(14, -20, 5.4, c.ink) +
      circle(16, -22.4, 2, c.white) +
      line('M2 -31Q12 -35 22 -28', b, 4)
    );
  },
  delphinus: () => {
    const h = house.delphinus;
    return (
      path(
        'M-46 40C-52 6 -34 -26 -2 -34C-4 -44 -10 -50 -18 -54C-4 -58 12 -52 20 -38C32 -34 40 -27 44 -18C52 -16 60 -12 65 -5C58 1 48 3 39 2C32 12 20 16 8 17C-10 19 -20 28 -23 44C-30 47 -40 46 -46 40Z',
        blend([h.light, h.main, h.dark]),
      ) +
      path(
        'M65 -5C58 1 48 3 39 2C32 12 20 16 8 17C-10 19 -20 28 -23 44C-27 46 -31 46 -35 45.500C-34 22 -20 6 4 4C20 3 32 -1 42 -9C50 -9 58 -8 65 -5Z',
        '#E9F7FF',
      ) +
      path('M-8 14C-4 24 2 32 12 35C14 27 12 18 8 11Z', h.dark) +
      line('M44 -5Q38 0 31 -3', h.dark, 2.6) +
      ellipse(25, -17, 4.4, 5.4, c.ink) +
      circle(26.6, -19, 1.7, c.white) +
      ellipse(17, -7, 5, 3, c.blush, { opacity: 0.7 }) +
      path('M-30 -4C-24 -16 -14 -24 -2 -27C-10 -20 -16 -12 -19 -3C-22 -1 -27 -1 -30 -4Z', c.white, { opacity: 0.28 })
    );
  },
};

const shieldPath = 'M0 -92C26 -78 52 -74 78 -76C84 -10 68 52 0 88C-68 52 -84 -10 -78 -76C-52 -74 -26 -78 0 -92Z';
/** the crest of a house, 250 x 250 round 0,0 */
export const crest = (name: HouseName) => {
  const h = house[name],
    title = name.toUpperCase();
  const field = { leonos: ['#7A3B1E', '#4A1E12'], corvus: [h.main, '#8A0C24'], delphinus: ['#0F4E9E', h.deep] }[name];
  return (
    path(shieldPath, gold.deep, { transform: 'translate(0 5)' }) +
    path(shieldPath, blend([gold.light, gold.main, gold.dark])) +
    g(path(shieldPath, blend(field), {}), { transform: 'translate(0 0) scale(.89)' }) +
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
    at(name === 'leonos' ? 0 : -3, -10, beast[name](), name === 'leonos' ? 0.98 : 1.02) +
    path('M-92 62L-112 92L-74 88Z', darker(h.dark, 0.35)) +
    path('M92 62L112 92L74 88Z', darker(h.dark, 0.35)) +
    path('M-96 54Q0 78 96 54L92 88Q0 112 -92 88Z', blend([h.light, h.main])) +
    line('M-90 60Q0 83 90 60', c.white, 2, { opacity: 0.5 }) +
    `<path id="rb${name}" d="M-92 79Q0 103 92 79" fill="none"/><text font-family="Lato" font-weight="900" font-size="23" letter-spacing="2.5" fill="${name === 'leonos' ? '#5A2413' : c.white}" text-anchor="middle"><textPath href="#rb${name}" startOffset="50%">${title}</textPath></text>` +
    at(
      0,
      -101,
      path('M-30 14L-36 -14L-17 -2L0 -22L17 -2L36 -14L30 14Q0 22 -30 14Z', blend([gold.hi, gold.main]), {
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
