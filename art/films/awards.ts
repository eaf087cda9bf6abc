/** Coins and gems on their way to the user: the gift box, what it holds, and the flight to the counter. */
import { gold, lighter, palette as c } from '../../src/shared/style/palette';
import { Film, type Key } from '../kit/film';
import { at, blend, chance, circle, ellipse, path, sparkle, type Spot } from '../kit/svg';
import { boxBody, boxLid, chest } from '../pieces/gifts';
import { coin, gem } from '../pieces/things';
import { swing } from './puppet';

const stage = (name: string, fps: number, frames: number, first = 0) => new Film(name, 320, 256, fps, frames, first);
/** where the box stands on the stage */
const floor = 236;
const centre = 160;

const body = (film: Film) => film.picture(at(80, 96, boxBody()), 160, 100, undefined, 2);
const lid = (film: Film) => film.picture(at(80, 84, boxLid()), 160, 90, undefined, 2);
const shadow = (film: Film) => film.picture(ellipse(80, 8, 76, 7, c.ink, { opacity: 0.22 }), 160, 16);

export const boxFalls = () => {
  const film = stage('coin-receive-fall', 60, 60);
  film.show(shadow(film), {
    x: centre,
    y: floor,
    size: [
      [0, 30, 'in'],
      [20, 100],
      [30, 80],
      [38, 100],
    ],
    seen: [
      [0, 0],
      [20, 100],
    ],
  });
  const box = film.carrier({
    pos: [
      [0, [centre, -20], 'in'],
      [20, [centre, floor]],
      [24, [centre, floor], 'out'],
      [31, [centre, floor - 20], 'in'],
      [38, [centre, floor]],
    ],
    size: [
      [19, [100, 100]],
      [22, [112, 84]],
      [28, [96, 105]],
      [38, [104, 95]],
      [46, [100, 100]],
    ],
  });
  film.show(body(film), { x: 0, y: 0 }, { on: box, pivot: [0.5, 0.96] });
  const open: Key[] = [
    [22, [0, -80], 'out'],
    [28, [0, -96], 'in'],
    [35, [0, -80]],
  ];
  film.show(
    lid(film),
    {
      pos: open,
      turn: [
        [22, 0],
        [28, -7],
        [35, 0],
      ],
    },
    { on: box, pivot: [0.5, 0.93] },
  );
  return film;
};

export const boxOpens = () => {
  const film = stage('coin-receive-open', 60, 60, 80);
  film.show(shadow(film), { x: centre, y: floor });
  const flash = circle(
    100,
    100,
    100,
    blend(
      [
        [0, '#FFFBE0', 1],
        [0.4, gold.hi, 0.8],
        [1, gold.hi, 0],
      ],
      'r',
    ),
  );
  film.show(film.picture(flash, 200, 200), {
    x: centre,
    y: 150,
    size: [
      [80, 10, 'out'],
      [96, 150],
      [140, 120],
    ],
    seen: [
      [80, 100],
      [96, 100],
      [140, 55],
    ],
  });
  film.show(
    body(film),
    {
      x: centre,
      y: floor,
      size: [
        [80, [100, 100]],
        [84, [108, 90]],
        [92, [97, 104]],
        [100, [100, 100]],
      ],
    },
    { pivot: [0.5, 0.96] },
  );
  film.show(
    lid(film),
    {
      pos: [
        [80, [centre, floor - 80], 'out'],
        [104, [centre + 70, 20], 'in'],
        [126, [centre + 120, 150]],
      ],
      turn: [
        [80, 0],
        [126, 130],
      ],
      seen: [
        [80, 100],
        [108, 100],
        [124, 0],
      ],
    },
    { pivot: [0.5, 0.93] },
  );
  const random = chance(5);
  const colors = [c.rose, c.sun, c.mint, c.white, c.teal, c.coral];
  for (let i = 0; i < 14; i++) {
    const angle = -Math.PI * (0.12 + (0.76 * i) / 13);
    const reach = 90 + random() * 50;
    const [x, y] = [centre + Math.cos(angle) * reach, 150 + Math.sin(angle) * reach];
    film.shapes([{ x: 0, y: 0, w: i % 3 ? 10 : 7, h: i % 3 ? 5 : 7, fill: colors[i % 6] ?? c.sun }], {
      pos: [
        [82, [centre, 150], 'out'],
        [104, [x, y], 'in'],
        [138, [x, y + 60]],
      ],
      turn: [
        [82, 0],
        [138, (i % 2 ? 1 : -1) * 300],
      ],
      seen: [
        [82, 0, 'hold'],
        [83, 100],
        [118, 100],
        [138, 0],
      ],
    });
  }
  return film;
};

export const lightRays = () => {
  const film = stage('light-ray', 60, 361);
  const light = blend(
    [
      [0, '#FFFFFF', 0.85],
      [0.55, '#FFF3B8', 0.4],
      [1, '#FFF3B8', 0],
    ],
    'r',
  );
  const ray = (i: number) => {
    const [a, b] = [i * 30 - 7, i * 30 + 7].map((deg) => (deg * Math.PI) / 180);
    const corner = (angle = 0) => `${128 + 126 * Math.cos(angle)} ${128 + 126 * Math.sin(angle)}`;
    return `M128 128L${corner(a)}L${corner(b)}Z`;
  };
  const rays = path(Array.from({ length: 12 }, (_, i) => ray(i)).join(''), light) + circle(128, 128, 70, light);
  film.show(film.picture(rays, 256, 256), {
    x: 160,
    y: 128,
    turn: [
      [0, 0, 'line'],
      [361, 360],
    ],
  });
  return film;
};

const glints = (film: Film, spots: Spot[], frames: number) => {
  const glint = film.picture(sparkle(12, 12, 12), 24, 24, undefined, 2);
  spots.forEach(([x, y, size = 1], i) => {
    const from = Math.round((i * frames) / (spots.length + 1));
    const seen: Key[] = [
      [from, 0],
      [from + frames * 0.14, 100 * size],
      [from + frames * 0.28, 0],
    ];
    film.show(glint, {
      x,
      y,
      size: seen,
      turn: [
        [from, 0],
        [from + frames * 0.28, 45],
      ],
    });
  });
};

export const chestOfGems = (count: 1 | 2) => {
  const film = stage(`chestbox-${count}-gem`, 24, 48);
  const size = count === 1 ? 0.84 : 1;
  if (count === 2) film.show(shadow(film), { x: centre, y: floor, size: 110 });
  const up = swing(48, 1, [centre, 178], [centre, 172]);
  film.show(
    film.picture(at(80, 126, chest(count)), 160, 130, undefined, 2),
    { pos: up, size: size * 100 },
    { pivot: [0.5, 0.96] },
  );
  film.show(body(film), { x: centre, y: floor }, { pivot: [0.5, 0.96] });
  glints(
    film,
    [
      [128, 84, 1.1],
      [196, 96, 0.9],
      [160, 62, 1.2],
      [110, 120, 0.7],
      [214, 66, 0.8],
    ],
    48,
  );
  return film;
};

const hovering: Record<string, Spot[]> = {
  'coin-1': [[160, 92, 0.9]],
  'coin-2': [
    [118, 98, 0.76],
    [202, 86, 0.76],
  ],
  'coins-hover-3': [
    [160, 58, 0.66],
    [104, 108, 0.66],
    [216, 108, 0.66],
  ],
  'coins-hover-5': [
    [88, 66, 0.54],
    [160, 46, 0.54],
    [232, 66, 0.54],
    [122, 120, 0.58],
    [198, 120, 0.58],
  ],
  'coins-hover-alot': [
    [60, 74, 0.42],
    [110, 44, 0.42],
    [160, 30, 0.42],
    [210, 44, 0.42],
    [260, 74, 0.42],
    [86, 112, 0.48],
    [136, 86, 0.48],
    [184, 86, 0.48],
    [234, 112, 0.48],
    [130, 136, 0.54],
    [190, 136, 0.54],
  ],
};
export const coinsHover = (name: string) => {
  const film = stage(name, 60, 120);
  const spots = hovering[name] ?? [];
  const one = film.picture(at(50, 50, coin()), 100, 104, undefined, 2);
  spots.forEach(([x, y, size = 1], i) => {
    const [low, high] = i % 2 ? [7, -7] : [-7, 7];
    film.show(one, {
      pos: swing(120, 1, [x, y + low], [x, y + high]),
      size: size * 100,
      turn: swing(120, 1, low, high),
    });
  });
  glints(
    film,
    [
      [104, 50],
      [222, 62],
      [160, 130, 0.8],
      [74, 104, 0.8],
    ],
    120,
  );
  return film;
};

/** coins or gems rise one after the other, turn over, and vanish in the counter with a twinkle */
export const flight = (name: string, frames: number, count: number, what: 'coin' | 'gem' = 'coin') => {
  const film = new Film(name, 1000, 1000, 25, frames);
  const drawing = what === 'coin' ? coin() : gem();
  const size = count === 1 ? 340 : count < 4 ? 270 : 210;
  const one = film.picture(at(50, 48, drawing), size, size, '0 0 100 100', 0.5);
  const random = chance(count * 7 + 1);
  const length = count === 1 ? frames - 8 : Math.min(26, frames * 0.6);
  for (let i = 0; i < count; i++) {
    const start = count === 1 ? 0 : Math.round((i * (frames - length - 6)) / (count - 1));
    const x =
      count === 1 ? 500 : 500 + (((i * 2) / (count - 1) - 1) * 250 + (random() - 0.5) * 90) * (count > 2 ? 1 : 0.6);
    const end = start + length;
    film.show(one, {
      pos: [
        [start, [x, 1000 - size / 2], 'out'],
        [start + length * 0.6, [x, 420]],
        [end, [500, 170]],
      ],
      size: [
        [start, [40, 40], 'back'],
        [start + 5, [100, 100]],
        [start + 9, [14, 100]],
        [start + 13, [100, 100]],
        [end, [46, 46]],
      ],
      seen: [
        [start, 0, 'hold'],
        [start + 1, 100],
        [end - 3, 100],
        [end, 0],
      ],
    });
  }
  const shine = film.picture(sparkle(60, 60, 58, gold.hi), 120, 120, undefined, 0.6);
  const last = frames - 9;
  for (const [x, y, grown] of [
    [500, 170, 260],
    [350, 250, 130],
    [655, 230, 150],
  ] as const)
    film.show(shine, {
      x,
      y,
      size: [
        [last, 0, 'out'],
        [last + 4, grown],
        [frames - 1, 0],
      ],
      turn: [
        [last, 0],
        [frames - 1, 40],
      ],
    });
  return film;
};

/** the bonus coin of a full score, 219 x 207 */
const bonusCoin = (film: Film) =>
  film.picture(at(109, 101, coin({ ...gold, light: lighter(gold.light, 0.2) }), 2.15), 219, 207);

export const bonusTurns = () => {
  const film = new Film('Spin-coin 4', 740, 740, 30, 60);
  const turn: Key[] = [
    [0, [0, 0], 'out'],
    [10, [250, 250]],
    [18, [18, 250]],
    [26, [250, 250]],
    [34, [18, 250]],
    [42, [250, 250]],
    [60, [250, 250]],
  ];
  film.show(bonusCoin(film), { x: 370, y: 370, size: turn });
  const shine = { fill: '#FFFFFF', x: 0, y: 0 };
  film.shapes(
    [
      { ...shine, w: 130, h: 16 },
      { ...shine, w: 16, h: 130 },
    ],
    {
      x: 510,
      y: 220,
      size: [
        [38, 0],
        [47, 110],
        [58, 0],
      ],
      turn: [
        [38, 0],
        [58, 60],
      ],
    },
  );
  return film;
};

export const bonusLeaves = () => {
  const film = new Film('Spin-coin 6', 740, 1240, 30, 16);
  film.show(bonusCoin(film), {
    pos: [
      [0, [370, 870], 'in'],
      [15, [370, 240]],
    ],
    size: [
      [0, 250],
      [15, 190],
    ],
    seen: [
      [0, 100],
      [12, 100],
      [15, 0],
    ],
  });
  return film;
};

/** coins drop into a pile and shine, then begin again */
export const welcomeCoins = () => {
  const film = new Film('welcome-coin', 640, 326, 30, 90);
  const one = film.picture(at(50, 48, coin()), 100, 100, undefined, 1.5);
  const pile: Spot[] = [
    [200, 250],
    [320, 262, 1.1],
    [440, 250],
    [260, 176],
    [382, 172],
    [320, 96, 1.2],
  ];
  pile.forEach(([x, y, size = 1], i) => {
    const start = i * 5;
    film.show(one, {
      pos: [
        [start, [x, -60], 'in'],
        [start + 12, [x, y]],
        [start + 16, [x, y - 16]],
        [start + 20, [x, y]],
      ],
      size: size * 100,
      seen: [
        [0, 100],
        [80, 100],
        [89, 0],
      ],
    });
  });
  glints(
    film,
    [
      [170, 190, 1.6],
      [480, 170, 1.8],
      [320, 40, 1.6],
      [120, 270, 1.3],
      [520, 280, 1.4],
    ],
    90,
  );
  return film;
};
