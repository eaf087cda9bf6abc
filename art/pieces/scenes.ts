/** Pictures put together from friends, things and land. */
import { palette as c, gold, house, mix, lighter, darker, skill, type HouseName } from '../../src/shared/style/palette';
import {
  at,
  blend,
  chance,
  circle,
  cloud,
  ellipse,
  g,
  glyph,
  heart,
  inside,
  line,
  path,
  rect,
  sign,
  softShadow,
  sparkle,
  star,
  words,
} from '../kit/svg';
import { friend, friends, type FriendName, type Mood, type Arm } from './friends';
import { coin, gem, heap } from './things';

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
  [
    [30, 124],
    [348, 108],
    [300, 116],
  ]
    .map(([x, y]) => at(x, y, circle(0, -14, 10, '#5FC08A') + rect(-1.5, -8, 3, 12, 1.5, '#4C32CC')))
    .join('');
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

/** a speech bubble; `tail` tells the corner it points from */
export const say = (text: string, w: number, h: number, tail: 'left' | 'right', thai = false) => {
  const rows = text.split('\n'),
    bh = h - 12,
    s = thai ? 13.5 : 13,
    [r, l, tip] = tail === 'left' ? [40, 24, 15] : [w - 24, w - 40, w - 15];
  const shape = `M16 2H${w - 16}A14 14 0 0 1 ${w - 2} 16V${bh - 14}A14 14 0 0 1 ${w - 16} ${bh}H${r}Q${(r + tip) / 2} ${bh + 9} ${tip} ${h - 2}Q${(l + tip) / 2} ${bh + 7} ${l} ${bh}H16A14 14 0 0 1 2 ${bh - 14}V16A14 14 0 0 1 16 2Z`;
  return (
    path(shape, c.ink, { opacity: 0.12, transform: 'translate(0 2)' }) +
    path(shape, c.white) +
    rows
      .map((t, i) =>
        words(
          w / 2,
          bh / 2 + 5.5 + (i - (rows.length - 1) / 2) * (s + 3),
          t,
          s,
          c.ink,
          thai ? { font: 'Kanit', weight: 500 } : { weight: 900 },
        ),
      )
      .join('')
  );
};

/** slider thumb: the mood of 0 to 10 */
export const thumb = (v: number | null) => {
  const t = (v ?? 5) / 10,
    col =
      v === null
        ? '#CFC8EA'
        : t < 0.5
          ? mix('#FF6B6B', gold.main, t * 2)
          : t < 0.75
            ? mix(gold.main, '#BFDB45', (t - 0.5) * 4)
            : mix('#BFDB45', '#4CC583', (t - 0.75) * 4),
    bend = v === null ? 0 : -7 + t * 15;
  const mouth =
    t > 0.75 && v !== null
      ? path(
          `M16.500 27.500Q26 30.500 35.500 27.500Q34.500 ${31 + bend} 26 ${31 + bend}Q17.500 ${31 + bend} 16.500 27.500Z`,
          '#6B1D3F',
        )
      : line(`M18 ${30 - bend * 0.25}Q26 ${30 + bend} 34 ${30 - bend * 0.25}`, c.ink, 2.6);
  return (
    ellipse(26, 46, 17, 4, c.ink, { opacity: 0.16 }) +
    circle(26, 24.5, 22, c.white) +
    circle(26, 25.5, 19.5, darker(col, 0.25)) +
    circle(26, 24, 19.5, blend([lighter(col, 0.25), col])) +
    ellipse(18.5, 13, 6, 3.2, c.white, { opacity: 0.5, transform: 'rotate(-30 18.5 13)' }) +
    ellipse(18.5, 21, 2.5, 3.3, c.ink) +
    ellipse(33.5, 21, 2.5, 3.3, c.ink) +
    circle(19.3, 19.8, 0.9, c.white) +
    circle(34.3, 19.8, 0.9, c.white) +
    (t < 0.25 && v !== null ? line('M13.500 17Q17 14 21 14.500M38.500 17Q35 14 31 14.500', c.ink, 1.8) : '') +
    mouth +
    (v === null ? '' : rect(17, 38, 18, 13, 6.5, c.white) + words(26, 48, String(v), 10, darker(col, 0.5)))
  );
};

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
    path(s, blend([q.light, q.main, q.dark])) +
    path('M21 3C15 6 9 7 4 6.500C3 22 9 34 21 39.500Z', c.white, { opacity: 0.16 }) +
    (manager
      ? path('M12 15L11 6.500L16.500 10.500L21 4.500L25.500 10.500L31 6.500L30 15Z', gold.light, {
          stroke: gold.deep,
          'stroke-width': 0.9,
          'stroke-linejoin': 'round',
        })
      : '') +
    [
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
    ][stars]
      .map(([x, y, r]) => star(x, y, r, c.white))
      .join('') +
    (stars ? '' : circle(21, 23, 5, c.white, { opacity: 0.85 }))
  );
};

/** the day's essentials ring: reflection, skill, movement, sleep */
const skillOf: Record<string, string> = {
  c: skill.critical_thinking,
  e: skill.empathy,
  s: skill.self_awareness,
  l: skill.leadership,
  i: skill.initiative_making,
  o: skill.optimism,
};
export const ring = (size: number, r: string, k: string, m: string, s: string) => {
  const w = size * 0.13,
    rad = size / 2 - w / 2 - 0.5,
    q = (a: number) => [size / 2 + rad * Math.sin(a), size / 2 - rad * Math.cos(a)],
    off = '#DAD5EA';
  const cols = [
      { g: '#3CC46F', y: '#FFC22E', r: '#F4554B' }[r] ?? off,
      skillOf[k] ?? off,
      ...(m === 'null' ? [] : [m === '1' ? '#00BCD4' : off, s === '1' ? c.violet : off]),
    ],
    gap = 0.34;
  return cols
    .map((col, i) => {
      const a0 = (i * 2 * Math.PI) / cols.length + gap / 2,
        a1 = ((i + 1) * 2 * Math.PI) / cols.length - gap / 2,
        [x0, y0] = q(a0),
        [x1, y1] = q(a1);
      return line(
        `M${x0.toFixed(2)} ${y0.toFixed(2)}A${rad} ${rad} 0 ${a1 - a0 > Math.PI ? 1 : 0} 1 ${x1.toFixed(2)} ${y1.toFixed(2)}`,
        col,
        w,
      );
    })
    .join('');
};

/** power-up tile: a pod that fills up, 65 x 75 */
export const tile = (kind: 'coin3' | 'coin5' | 'gem', share: number) => {
  const col = { coin3: c.teal, coin5: c.violet, gem: c.rose }[kind],
    body = 'M14 12H51A9 9 0 0 1 60 21V56A13 13 0 0 1 47 69H18A13 13 0 0 1 5 56V21A9 9 0 0 1 14 12Z',
    full = share >= 1,
    top = 69 - 57 * share;
  return (
    ellipse(32.5, 71, 24, 3.4, c.ink, { opacity: 0.2 }) +
    path(body, '#2C2369', { stroke: full ? gold.light : '#8D80D8', 'stroke-width': 3 }) +
    inside(
      path(body, ''),
      rect(0, top, 65, 75, 0, blend([lighter(col, 0.35), col])) +
        (share > 0 && !full
          ? path(`M0 ${top}Q16 ${top - 5} 32 ${top}T65 ${top}V${top + 6}H0Z`, lighter(col, 0.6), { opacity: 0.8 })
          : '') +
        ellipse(18, 22, 6, 14, c.white, { opacity: 0.16 }),
    ) +
    g(
      at(32.5, 40, kind === 'gem' ? gem() : heap(() => coin(), kind === 'coin3' ? 3 : 5), kind === 'gem' ? 0.36 : 0.44),
      full ? {} : { opacity: 0.45 + share * 0.5 },
    ) +
    rect(16, 3, 33, 14, 7, full ? gold.main : '#8D80D8') +
    words(32.5, 13.6, kind === 'gem' ? '+1' : kind === 'coin3' ? '+3' : '+5', 10.5, full ? '#5A2413' : c.white) +
    (full ? sparkle(55, 24, 6) + sparkle(9, 52, 4.5) : '')
  );
};

/** runner of the track; each stage is a costume */
const costume: Record<string, { who: FriendName; front: () => string; back?: () => string }> = {
  Starter1: { who: 'will', front: () => '' },
  Starter2: { who: 'amy', front: () => path('M48 84Q100 62 152 84L154 96Q100 76 46 96Z', c.violet) },
  Stage1: {
    who: 'harry',
    front: () =>
      path('M50 76Q52 36 100 36Q148 36 150 76Z', blend(['#FF7A9A', '#E84C77'])) +
      path('M46 74Q100 60 182 76Q186 86 150 84Q98 72 48 84Z', '#C93A65') +
      star(100, 56, 11, c.white),
  },
  Stage2: {
    who: 'sam',
    back: () => path('M62 112L22 182Q60 168 100 180Q140 168 178 182L138 112Z', blend(['#FF5C6C', '#C92245'])),
    front: () =>
      path('M58 92Q100 74 142 92Q146 112 128 112Q110 112 100 104Q90 112 72 112Q54 112 58 92Z', '#E8324F', {
        'fill-opacity': 0.9,
      }) +
      ellipse(82, 100, 9, 8, c.white) +
      ellipse(118, 100, 9, 8, c.white) +
      circle(83, 100, 5, c.ink) +
      circle(119, 100, 5, c.ink) +
      star(100, 142, 16, c.sun),
  },
  Stage3: {
    who: 'max',
    front: () =>
      path('M40 100A60 62 0 1 1 160 100A60 56 0 0 1 40 100Z', '#DDF4FF', {
        'fill-opacity': 0.32,
        stroke: c.white,
        'stroke-width': 9,
      }) +
      path('M58 66Q70 48 92 46', 'none', { stroke: c.white, 'stroke-width': 7, 'stroke-linecap': 'round' }) +
      rect(78, 150, 44, 20, 6, c.white) +
      circle(90, 160, 4, c.rose) +
      circle(102, 160, 4, c.sun) +
      circle(113, 160, 3.4, c.teal),
  },
};
export const runner = (stage: string, view: 'front' | 'side' | 'lock' = 'front') => {
  const k = costume[stage],
    side = view === 'side',
    col = friends[k.who].color;
  const legs = side
    ? line('M92 166Q78 184 54 180M110 166Q132 172 134 190', darker(col, 0.2), 14) +
      ellipse(48, 177, 15, 8, c.rose, { transform: 'rotate(50 48 177)' }) +
      ellipse(142, 191, 17, 8, c.rose)
    : '';
  const body =
    (k.back?.() ?? '') +
    (side ? legs : '') +
    friend(k.who, {
      mood: side ? 'joy' : 'happy',
      left: side ? 'hip' : 'down',
      right: side ? 'point' : 'hip',
      shadow: !side,
    }) +
    (side
      ? ''
      : ellipse(76, 187, 16, 8.5, c.rose) +
        ellipse(124, 187, 16, 8.5, c.rose) +
        line('M66 189H88M114 189H136', c.white, 3)) +
    k.front() +
    (stage.startsWith('Starter')
      ? rect(74, 132, 52, 32, 7, c.white) + words(100, 156, stage.endsWith('1') ? '07' : '21', 22, c.violet)
      : '');
  return side
    ? softShadow(96, 196, 56, 6) +
        g(body, { transform: 'rotate(7 100 180)' }) +
        line('M6 96H34M0 124H26M10 150H30', c.white, 6, { opacity: 0.8 })
    : body;
};

/** a question's scene: the character and its two bubbles, 320 x 150 */
export const question = (who: FriendName, a: string, b: string, thai = false) =>
  at(85, 0, friend(who, { mood: 'joy', right: 'wave' }), 0.76) +
  at(4, 2, say(a, 104, 54, 'right', thai)) +
  at(210, 74, say(b, 108, 54, 'left', thai));

/** the ring of a day without a check-in */
export const noRing = (size: number) =>
  ellipse(size / 2, size / 2, size * 0.42, size * 0.42, 'none', {
    stroke: '#DAD5EA',
    'stroke-width': size * 0.05,
    'stroke-dasharray': `${size * 0.06} ${size * 0.07}`,
    'stroke-linecap': 'round',
  });

/** a star filled up to `share` */
export const ratingStar = (color: string, share: number) =>
  star(8, 8.4, 7, '#DAD5EA') + (share ? `<svg width="${16 * share}" height="16">${star(8, 8.4, 7, color)}</svg>` : '');
