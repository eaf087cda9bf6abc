import { Film, type Key } from '../kit/film';
import { palette as c, gold, darker, lighter } from '../../src/shared/style/palette';
import { at, blend, chance, circle, cloud, ellipse, inside, line, path, rect } from '../kit/svg';
import { arm, friend, friends } from './friends';

const disc = () =>
  circle(150, 156, 128, gold.deep) +
  circle(150, 150, 128, blend([gold.light, gold.main])) +
  ellipse(104, 78, 42, 22, c.white, { opacity: 0.45, transform: 'rotate(-32 104 78)' }) +
  ellipse(76, 172, 24, 15, c.blush, { opacity: 0.65 }) +
  ellipse(224, 172, 24, 15, c.blush, { opacity: 0.65 });
const tear = () =>
  path('M30 4C44 26 54 38 54 54A24 24 0 0 1 6 54C6 38 16 26 30 4Z', blend(['#9BE3FF', '#3FB2F5'])) +
  ellipse(20, 52, 6, 10, c.white, { opacity: 0.7 });

/** laughing: the face rocks, the mouth opens, the eyes squeeze */
export const laugh = () => {
  const f = new Film('reaction-laugh', 420, 420, 60, 120),
    rock: Key[] = [
      [0, -7],
      [15, 7],
      [30, -7],
      [45, 7],
      [60, -7],
      [75, 7],
      [90, -7],
      [105, 7],
      [120, -7],
    ],
    beat = (lo: V2, hi: V2): Key[] => [0, 15, 30, 45, 60, 75, 90, 105, 120].map((t, i) => [t, i % 2 ? hi : lo]);
  const face = f.show(
    f.picture(disc(), 300, 300),
    {
      turn: rock,
      pos: [0, 15, 30, 45, 60, 75, 90, 105, 120].map((t, i) => [t, [210, i % 2 ? 202 : 218]] as Key),
      size: 125,
    },
    { name: 'face' },
  );
  const m = 'M8 10Q80 26 152 10Q154 106 80 106Q6 106 8 10Z';
  f.show(
    f.picture(
      path(m, '#6B1D3F') +
        inside(path(m, ''), ellipse(80, 104, 48, 30, '#FF6F7F') + path('M20 6H140V24Q80 38 20 24Z', c.white)),
      160,
      112,
    ),
    { x: 150, y: 160, size: beat([100, 82], [100, 108]) },
    { on: face, pivot: [0.5, 0.05], name: 'mouth' },
  );
  f.show(
    f.picture(
      line('M40 44Q66 10 92 44M148 44Q174 10 200 44', c.ink, 13) + at(-4, 40, tear(), 0.72) + at(200, 40, tear(), 0.72),
      240,
      92,
    ),
    { x: 150, y: 122, size: beat([100, 100], [104, 92]) },
    { on: face, name: 'eyes' },
  );
  return f;
};
type V2 = [number, number];

const drops = (f: Film, id: string, n: number, len: number, thick: number, seen: number) =>
  f.scene(id, (to) => {
    const r = chance(id.length * 97);
    f.shapes(
      Array.from({ length: n }, () => ({
        x: r() * 1200 - 60,
        y: r() * 1026,
        w: thick,
        h: len * (0.7 + r() * 0.6),
        turn: 12,
        fill: r() < 0.5 ? '#D6ECFF' : '#9CCBFF',
        seen,
      })),
      {
        pos: [
          [0, [220, -1080], 'line'],
          [f.frames, [-220, 1080]],
        ],
      },
      to,
    );
  });
const dark = () =>
  [
    [320, 84, 2.1],
    [730, 80, 2.2],
    [110, 120, 2.2],
    [530, 130, 2.7],
    [930, 124, 2.3],
  ]
    .map(([x, y, s], i) => cloud(x, y, s, blend(i < 2 ? ['#8E86BE', '#6F66A8'] : ['#7D74B5', '#574E8F'])))
    .join('');
export const rainy = () => {
  const f = new Film('Rainy Lv2 - Rain', 1026, 1026, 30, 120);
  drops(f, 'drizzle', 16, 34, 4, 55);
  drops(f, 'light-rain', 20, 66, 5, 75);
  f.rain('drizzle', [0, 30, 60, 90], (i) => i * 37 - 60);
  f.rain('light-rain', [0, 24, 48, 72, 96], (i) => 60 - i * 41);
  f.show(
    f.picture(
      path('M70 4L14 92H50L34 160L102 62H62L86 4Z', blend(['#FFF6B8', '#FFC22E']), {
        stroke: c.white,
        'stroke-width': 5,
        'stroke-linejoin': 'round',
      }),
      116,
      166,
    ),
    {
      x: 560,
      y: 250,
      size: 150,
      seen: [
        [0, 0, 'hold'],
        [40, 100, 'hold'],
        [43, 20, 'hold'],
        [46, 100, 'line'],
        [58, 0, 'hold'],
        [120, 0],
      ],
    },
    { name: 'thunder' },
  );
  f.show(
    f.picture(dark(), 1026, 210, undefined, 0.5),
    {
      pos: [
        [0, [513, 96]],
        [60, [513, 110]],
        [120, [513, 96]],
      ],
      size: 108,
    },
    { name: 'dark cloud' },
  );
  return f;
};

/** a question character at rest: it breathes, sways and waves */
export const idle = (name: keyof typeof friends) => {
  const f = new Film(`${name}-1`, 500, 300, 30, 90),
    col = friends[name].color;
  f.show(f.picture(ellipse(150, 20, 130, 15, c.ink, { opacity: 0.16 }), 300, 40), {
    x: 250,
    y: 283,
    size: [
      [0, 100],
      [45, 94],
      [90, 100],
    ],
  });
  const wave = f.show(
    f.picture(at(-134, -56, arm('wave', col)), 70, 80, undefined, 2),
    {
      x: 322,
      y: 178,
      size: 145,
      turn: [
        [0, 0],
        [11, 22],
        [22, 0],
        [33, 22],
        [45, 0],
        [90, 0],
      ],
    },
    { pivot: [0.22, 0.82] },
  );
  f.show(
    f.picture(friend(name, { right: 'none', shadow: false, mood: 'happy' }), 290, 290, '0 0 200 200'),
    {
      x: 250,
      y: 288,
      size: [
        [0, [100, 100]],
        [45, [102, 97.5]],
        [90, [100, 100]],
      ],
    },
    { pivot: [0.5, 0.97] },
  );
  return f;
};
