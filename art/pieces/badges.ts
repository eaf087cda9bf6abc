/** Small images that show a value: badges, rings, tiles, thumbs, bubbles. */
import { palette as c, darker, gold, type HouseName, house, lighter, mix, skill } from '#/shared/style/palette';
import {
  at,
  circle,
  ellipse,
  g,
  gradient,
  inside,
  line,
  path,
  rect,
  type Spot,
  sparkle,
  spread,
  star,
  words,
} from '../kit/svg';
import { coin, gem, heap } from './things';

/** a mood from red (0) over gold to green (10) */
const moodColor = (t: number) => {
  if (t < 0.5) return mix('#FF6B6B', gold.main, t * 2);
  return t < 0.75 ? mix(gold.main, '#BFDB45', (t - 0.5) * 4) : mix('#BFDB45', '#4CC583', (t - 0.75) * 4);
};
/** a face round 0,0 that shows how good 0 to 10 feels, 40 wide */
const moodFace = (value: number | null) => {
  const t = (value ?? 5) / 10;
  const color = value === null ? '#CFC8EA' : moodColor(t);
  const bend = value === null ? 0 : t * 15 - 7;
  const laughs = value !== null && t > 0.75;
  const mouth = laughs
    ? path(`M-9.5 3.5Q0 6.5 9.5 3.5Q8.5 ${7 + bend} 0 ${7 + bend}Q-8.5 ${7 + bend} -9.5 3.5Z`, '#6B1D3F')
    : line(`M-8 ${6 - bend * 0.25}Q0 ${6 + bend} 8 ${6 - bend * 0.25}`, c.ink, 2.6);
  const frown = value !== null && t < 0.25 ? line('M-12.5 -7Q-9 -10 -5 -9.5M12.5 -7Q9 -10 5 -9.5', c.ink, 1.8) : '';
  const eye = (x: number) => ellipse(x, -3, 2.5, 3.3, c.ink) + circle(x + 0.8, -4.2, 0.9, c.white);
  return (
    circle(0, 1.5, 19.5, darker(color, 0.25)) +
    circle(0, 0, 19.5, gradient([lighter(color, 0.25), color])) +
    ellipse(-7.5, -11, 6, 3.2, c.white, { opacity: 0.5, transform: 'rotate(-30 -7.5 -11)' }) +
    eye(-7.5) +
    eye(7.5) +
    frown +
    mouth
  );
};
export const face = (x: number, y: number, radius: number, value: number | null) =>
  at(x, y, moodFace(value), radius / 20.5);

/** slider thumb: a face on white with its number, 52 x 52 */
export const thumb = (value: number | null) => {
  const number = () =>
    rect(17, 38, 18, 13, 6.5, c.white) + words(26, 48, String(value), 10, darker(moodColor(Number(value) / 10), 0.5));
  return (
    ellipse(26, 46, 17, 4, c.ink, { opacity: 0.16 }) +
    circle(26, 24.5, 22, c.white) +
    at(26, 24, moodFace(value)) +
    (value === null ? '' : number())
  );
};

/** an icon on a coloured disc that fills its square */
export const roundIcon = (size: number, ground: string, inner: string) => {
  const disc = circle(size / 2, size / 2, size / 2 - 0.5, ground);
  const shine = ellipse(size * 0.32, size * 0.2, size * 0.5, size * 0.36, c.white, { opacity: 0.12 });
  return disc + inside(disc, shine) + inner;
};

const starSpots: Spot[][] = [
  [],
  [[21, 23, 7]],
  [
    [15, 23, 5.4],
    [27, 23, 5.4],
  ],
  [
    [13, 21.5, 4.6],
    [29, 21.5, 4.6],
    [21, 28.5, 4.6],
  ],
];
/** level badge: house colour, stars, a crown for managers; 42 x 42 */
export const levelBadge = (h: HouseName | null, stars: number, manager: boolean) => {
  const q = h ? house[h] : { light: '#D8D2EC', main: '#B3ABD0', dark: '#857CAB' };
  const s = 'M21 3C27 6 33 7 38 6.500C39 22 33 34 21 39.500C9 34 3 22 4 6.500C9 7 15 6 21 3Z';
  return (
    path(s, manager ? gold.dark : c.white, {
      stroke: manager ? gold.main : c.white,
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }) +
    path(s, gradient([q.light, q.main, q.dark])) +
    path('M21 3C15 6 9 7 4 6.500C3 22 9 34 21 39.500Z', c.white, { opacity: 0.16 }) +
    (manager
      ? path('M12 15L11 6.500L16.500 10.500L21 4.500L25.500 10.500L31 6.500L30 15Z', gold.light, {
          stroke: gold.deep,
          'stroke-width': 0.9,
          'stroke-linejoin': 'round',
        })
      : '') +
    spread(starSpots[stars] ?? [], (x, y, r) => star(x, y, r, c.white)) +
    (stars ? '' : circle(21, 23, 5, c.white, { opacity: 0.85 }))
  );
};

const unlit = '#DAD5EA';
const ringColors: Record<string, string> = { g: '#3CC46F', y: '#FFC22E', r: '#F4554B' };
const skillColors: Record<string, string> = {
  c: skill.critical_thinking,
  e: skill.empathy,
  s: skill.self_awareness,
  l: skill.leadership,
  i: skill.initiative_making,
  o: skill.optimism,
};
/**
 * the ring of the daily essentials: reflection, skill and, if health data is shared, movement and sleep ("1" or "0")
 */
export const ring = (size: number, reflection: string, skillLetter: string, movement: string, sleep: string) => {
  const width = size * 0.13;
  const radius = size / 2 - width / 2 - 0.5;
  const point = (turn: number) =>
    [size / 2 + radius * Math.sin(turn), size / 2 - radius * Math.cos(turn)].map((v) => v.toFixed(2)).join(' ');
  const health = movement === 'null' ? [] : [movement === '1' ? c.teal : unlit, sleep === '1' ? c.violet : unlit];
  const colors = [ringColors[reflection] ?? unlit, skillColors[skillLetter] ?? unlit, ...health];
  const [share, gap] = [(2 * Math.PI) / colors.length, 0.17];
  const arc = (i: number) => {
    const large = share - 2 * gap > Math.PI ? 1 : 0;
    return `M${point(i * share + gap)}A${radius} ${radius} 0 ${large} 1 ${point((i + 1) * share - gap)}`;
  };
  return colors.map((color, i) => line(arc(i), color, width)).join('');
};

const pods = {
  coin3: { color: c.teal, label: '+3', piece: () => at(32.5, 40, heap(coin, 3), 0.44) },
  coin5: { color: c.violet, label: '+5', piece: () => at(32.5, 40, heap(coin, 5), 0.44) },
  gem: { color: c.rose, label: '+1', piece: () => at(32.5, 40, gem(), 0.36) },
};
/** power-up tile: a pod that fills up, 65 x 75 */
export const tile = (kind: keyof typeof pods, share: number) => {
  const { color, label, piece } = pods[kind];
  const full = share >= 1;
  const top = 69 - 57 * share;
  const body = 'M14 12H51A9 9 0 0 1 60 21V56A13 13 0 0 1 47 69H18A13 13 0 0 1 5 56V21A9 9 0 0 1 14 12Z';
  const wave = path(`M0 ${top}Q16 ${top - 5} 32 ${top}T65 ${top}V${top + 6}H0Z`, lighter(color, 0.6), { opacity: 0.8 });
  return (
    ellipse(32.5, 71, 24, 3.4, c.ink, { opacity: 0.2 }) +
    path(body, '#2C2369', { stroke: full ? gold.light : '#8D80D8', 'stroke-width': 3 }) +
    inside(
      path(body, ''),
      rect(0, top, 65, 75, 0, gradient([lighter(color, 0.35), color])) +
        (share > 0 && !full ? wave : '') +
        ellipse(18, 22, 6, 14, c.white, { opacity: 0.16 }),
    ) +
    g(piece(), full ? {} : { opacity: 0.45 + share * 0.5 }) +
    // At the foot: an animation covers the upper edge of a full tile.
    rect(16, 60, 33, 14, 7, full ? gold.main : '#5546A8') +
    words(32.5, 70.6, label, 10.5, full ? '#5A2413' : c.white) +
    (full ? sparkle(55, 24, 6) + sparkle(9, 52, 4.5) : '')
  );
};

/** the ring of a day without a check-in */
export const noRing = (size: number) =>
  ellipse(size / 2, size / 2, size * 0.42, size * 0.42, 'none', {
    stroke: unlit,
    'stroke-width': size * 0.05,
    'stroke-dasharray': `${size * 0.06} ${size * 0.07}`,
    'stroke-linecap': 'round',
  });

/** a star filled up to `share` */
export const ratingStar = (color: string, share: number) =>
  star(8, 8.4, 7, unlit) + (share ? `<svg width="${16 * share}" height="16">${star(8, 8.4, 7, color)}</svg>` : '');
