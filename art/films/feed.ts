/** The home feed and the summary: streaks, the wheel, nudges, climates, the village strip's lights and runners. */
import { gold, house, type HouseName, lighter, palette as c } from '../../src/shared/style/palette';
import { Film, type Key } from '../kit/film';
import { at, blend, circle, ellipse, line, path, rect, sign, sparkle, star } from '../kit/svg';
import { roundSign } from '../pieces/badges';
import { champion } from '../pieces/elders';
import { coin, heap } from '../pieces/things';
import { puppet, swing } from './puppet';

/** a flame that flickers; an early one is small and blue, a milestone wears a star */
export const streak = (kind: 'standard' | 'early' | 'milestone') => {
  const film = new Film(kind === 'standard' ? '1. streak_standard' : `streak-${kind}`, 240, 240, 24, 34);
  const outer =
    'M100 8C112 44 160 66 160 122C160 164 134 190 100 190C66 190 40 164 40 122C40 94 56 78 64 58C76 66 80 76 82 88C98 70 104 40 100 8Z';
  const inner = 'M100 84C108 106 130 114 130 146C130 168 118 182 100 182C82 182 70 168 70 146C70 122 92 112 100 84Z';
  const [edge, core] =
    kind === 'early'
      ? [
          ['#7FD0FF', '#3A6FD8'],
          ['#E6F7FF', '#9BE3FF'],
        ]
      : [
          ['#FFB03D', '#F2453F'],
          ['#FFF3B8', '#FFC22E'],
        ];
  const shadow = film.picture(ellipse(60, 8, 56, 7, c.ink, { opacity: 0.16 }), 120, 16);
  film.show(shadow, { x: 120, y: 222, size: swing(34, 2, 96, 104) });
  film.show(
    film.picture(path(outer, blend(edge)), 200, 200),
    { x: 120, y: 222, size: swing(34, 2, [100, 98], [95, 107]), turn: swing(34, 1, -3, 3) },
    { pivot: [0.5, 0.95] },
  );
  film.show(
    film.picture(path(inner, blend(core)), 200, 200),
    { x: 120, y: 222, size: swing(34, 2, [100, 104], [106, 94]), turn: swing(34, 1, 4, -4) },
    { pivot: [0.5, 0.95] },
  );
  if (kind === 'milestone')
    film.show(film.picture(star(40, 41, 34, c.rose), 80, 80), {
      x: 120,
      y: 172,
      size: swing(34, 2, 62, 74),
      turn: swing(34, 1, -8, 8),
    });
  return film;
};

/** the favourite star: it waits, or it bursts */
export const favourite = (burst: boolean) => {
  const film = new Film(burst ? 'spark-star-burst' : 'spark-star-idle', 140, 140, 30, burst ? 40 : 60);
  const one = film.picture(
    star(50, 52, 42, gold.dark) + star(50, 49, 42, blend([gold.light, gold.main])),
    100,
    100,
    undefined,
    1.5,
  );
  if (!burst) film.show(one, { x: 70, y: 70, size: swing(60, 2, 76, 88), turn: swing(60, 1, -6, 6) });
  else {
    const bit = film.picture(sparkle(14, 14, 13, gold.light), 28, 28, undefined, 1.5);
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4;
      film.show(bit, {
        pos: [
          [6, [70, 70], 'out'],
          [30, [70 + 60 * Math.cos(angle), 70 + 60 * Math.sin(angle)]],
        ],
        size: [
          [6, 40],
          [16, 120],
          [38, 0],
        ],
      });
    }
    film.show(one, {
      x: 70,
      y: 70,
      size: [
        [0, 80],
        [6, 56],
        [14, 116],
        [22, 84],
        [39, 84],
      ],
      turn: [
        [6, 0, 'out'],
        [26, 72],
      ],
    });
  }
  return film;
};

/** the skill wheel's prizes in their order */
export const prizes: [name: string, color: string, draw: () => string][] = [
  ['coins-10', c.rose, () => at(0, 0, heap(coin, 3), 0.9)],
  ['megavote', '#8C6BC4', () => sign('megaphone', 0, 0, 86)],
  ['booster-leap', c.sun, () => sign('rabbit', 0, 0, 84)],
  ['coins-100', c.teal, () => at(0, 0, heap(coin, 5), 1)],
  ['powerup-refresh', c.coral, () => sign('battery', 0, 0, 84)],
  ['booster-piggyback', c.mint, () => sign('backpack', 0, 0, 84)],
];
/** the wheel spins five times and stops with its prize on top */
export const spin = (prize: number) => {
  const film = new Film(`spin-${prizes[prize]?.[0]}`, 720, 360, 60, 360);
  const wedge = (i: number, color: string) => {
    const corner = (turn: number) => [Math.sin(turn), -Math.cos(turn)].map((v) => (360 + v * 346).toFixed(1)).join(' ');
    return path(
      `M360 360L${corner((i - 0.5) * (Math.PI / 3))}A346 346 0 0 1 ${corner((i + 0.5) * (Math.PI / 3))}Z`,
      blend([lighter(color, 0.2), color]),
      { stroke: c.white, 'stroke-width': 5 },
    );
  };
  const wheel = prizes
    .map(([, color, draw], i) => wedge(i, color) + at(360, 360, at(0, -236, draw()), 1, i * 60))
    .join('');
  const disc =
    circle(360, 360, 358, c.violet) +
    wheel +
    circle(360, 360, 352, 'none', { stroke: c.sun, 'stroke-width': 8 }) +
    circle(360, 360, 66, c.white) +
    star(360, 364, 42, c.violet);
  film.show(film.picture(disc, 720, 721), {
    x: 360,
    y: 360,
    turn: [
      [0, 0],
      [16, -14],
      [330, 1800 - prize * 60 + 6, 'out'],
      [350, 1800 - prize * 60],
    ],
  });
  return film;
};

export const wheelSparkle = () => {
  const film = new Film('wheel-sparkle', 440, 440, 30, 60);
  const pictures = [gold.light, c.white, c.rose].map((color) => film.picture(sparkle(30, 30, 28, color), 60, 60));
  for (let i = 0; i < 12; i++) {
    const picture = pictures[i % 3];
    if (!picture) continue;
    const [angle, from] = [(i * Math.PI) / 6, (i * 7) % 36];
    film.show(picture, {
      x: 220 + 175 * Math.cos(angle),
      y: 220 + 175 * Math.sin(angle),
      size: [
        [from, 0],
        [from + 10, 90 + (i % 3) * 30],
        [from + 22, 0],
      ],
      turn: [
        [from, 0],
        [from + 22, 60],
      ],
    });
  }
  return film;
};

export const arrowUp = () => {
  const film = new Film('arrow-up', 70, 98, 24, 24);
  const arrow = film.picture(
    path('M35 4L64 36H48V62H22V36H6Z', blend([c.leaf, '#3E9A62']), { 'stroke-linejoin': 'round' }),
    70,
    70,
    undefined,
    2,
  );
  film.show(arrow, {
    pos: [
      [0, [35, 76], 'out'],
      [14, [35, 40]],
      [23, [35, 22]],
    ],
    seen: [
      [0, 0],
      [5, 100],
      [16, 100],
      [23, 0],
    ],
  });
  return film;
};

/** a card's mood: a friend beside a line that rises, falls or stays */
const moods = {
  improvement: { frames: 60, who: 'polly', mood: 'joy', way: [150, 120, 128, 70, 30], ground: ['#D3F6DD', '#8CD8A0'] },
  positive: { frames: 300, who: 'harry', mood: 'joy', way: [90, 60, 70, 44, 34], ground: ['#FFF1BF', '#FFC75F'] },
  neutral: { frames: 300, who: 'iro', mood: 'calm', way: [90, 84, 96, 86, 92], ground: ['#E6DFFB', '#B7A6F0'] },
  same: { frames: 60, who: 'max', mood: 'happy', way: [92, 92, 88, 92, 92], ground: ['#D6F3F7', '#7FD0DA'] },
  decline: { frames: 60, who: 'rain', mood: 'sad', way: [40, 66, 60, 110, 140], ground: ['#DCEBFF', '#8FB6E8'] },
  negative: { frames: 60, who: 'feddy', mood: 'sad', way: [110, 130, 122, 140, 148], ground: ['#FFE0D6', '#FFA98F'] },
} as const;
export type Mood = keyof typeof moods;
export const nudges = Object.keys(moods) as Mood[];
export const nudge = (name: Mood) => {
  const { frames, who, mood, way, ground } = moods[name];
  const film = new Film(`nudge-${name}`, 720, 389, 30, frames);
  film.show(
    film.picture(
      rect(0, 0, 720, 400, 0, blend([...ground])) + ellipse(360, 420, 460, 90, c.white, { opacity: 0.35 }),
      720,
      400,
      undefined,
      0.5,
    ),
    { x: 360, y: 200 },
  );
  const board = rect(4, 4, 342, 212, 24, c.white) + [56, 104, 152].map((y) => line(`M30 ${y}H320`, c.mist, 5)).join('');
  film.show(film.picture(board, 350, 220), { x: 478, y: 176 });
  const points = way.map((y, i) => `${40 + i * 66} ${y + 30}`);
  film.show(film.picture(line(`M${points.join('L')}`, c.violet, 12), 350, 220), { x: 478, y: 176 });
  const beats = frames / 60;
  const end = { x: 478 - 175 + 304, y: 176 - 110 + way[4] + 30 };
  film.show(film.picture(circle(24, 24, 22, c.white) + circle(24, 24, 16, c.rose), 48, 48), {
    ...end,
    size: swing(frames, 2 * beats, 86, 116),
  });
  puppet(film, who, {
    x: 170,
    y: 356,
    scale: 1.6,
    mood,
    right: ['point', swing(frames, 2 * beats, 0, -12)],
    left: 'hip',
    size: swing(frames, 2 * beats, [100, 100], [102, 97]),
  });
  return film;
};

const beam = (color: string) =>
  path(
    'M50 300L0 0H100Z',
    blend([
      [0, color, 0],
      [1, color, 0.75],
    ]),
  );
/** two searchlights sweep over a place; a glow lies at their feet */
export const searchlights = (name: string, w: number, h: number, color: string) => {
  const film = new Film(name, w, h, 30, 240);
  const light = film.picture(beam(color), 100, 300, undefined, 0.6);
  const size = (h / 300) * 96;
  for (const [x, from, to] of [
    [0.3, -28, 26],
    [0.7, 28, -26],
  ] as const)
    film.show(light, { x: w * x, y: h, size: [size * 1.1, size], turn: swing(240, 2, from, to) }, { pivot: [0.5, 1] });
  const glow = ellipse(
    100,
    40,
    100,
    40,
    blend(
      [
        [0, color, 0.7],
        [1, color, 0],
      ],
      'r',
    ),
  );
  film.show(film.picture(glow, 200, 80, undefined, 0.5), {
    x: w / 2,
    y: h - 6,
    size: [(w / 200) * 86, 80],
    seen: swing(240, 4, 60, 100),
  });
  return film;
};

/** the leading house's runner crosses the strip */
export const crossing = (name: HouseName) => {
  const film = new Film(`running-${name}`, 936, 280, 30, 150);
  const steps = swing(150, 12, 196, 176);
  const runner = film.picture(at(0, 0, champion(name), 1), 115, 141, undefined, 1.3);
  const dust = film.picture(circle(12, 12, 11, c.white, { opacity: 0.7 }), 24, 24);
  film.show(dust, {
    pos: [
      [0, [-110, 250], 'line'],
      [149, [900, 250]],
    ],
    size: swing(150, 12, 40, 110),
  });
  film.show(runner, {
    pos: steps.map(([t, y]) => [t, [-70 + (t / 150) * 1080, Number(y)], 'line']),
    turn: swing(150, 12, 4, 12),
  });
  return film;
};

const climates: Record<string, string> = {
  sunny: 'sun',
  'clear-night': 'crescent-moon',
  'partly-day': 'sun-behind-cloud',
  'partly-night': 'cloud',
  rainy: 'cloud-with-rain',
  stormy: 'cloud-with-lightning',
  intro: 'rainbow',
};
export const climateNames = Object.keys(climates);
export const climate = (name: string) => {
  const film = new Film(`climate-${name}`, 84, 84, 30, 90);
  if (name === 'partly-night')
    film.show(film.picture(sign('crescent-moon', 25, 25, 48), 50, 50, undefined, 2), {
      x: 56,
      y: 28,
      turn: swing(90, 1, -8, 8),
    });
  const move =
    name === 'sunny'
      ? {
          turn: [
            [0, 0, 'line'],
            [90, 45],
          ] as Key[],
        }
      : { turn: swing(90, 1, -4, 4) };
  film.show(film.picture(sign(climates[name] ?? 'sun', 37, 37, 72), 74, 74, undefined, 2), {
    pos: swing(90, 2, [42, 44], [42, 40]),
    size: swing(90, 1, 96, 103),
    ...move,
  });
  return film;
};

/** three dots trade places */
export const loading = () => {
  const film = new Film('loading-dots', 400, 400, 30, 45);
  [c.violet, c.rose, c.sun].forEach((fill, i) => {
    const seat = (step: number) => 90 + ((i + step) % 3) * 110;
    const hop = (step: number): Key[] => {
      const [from, to] = [seat(step), seat(step + 1)];
      return [
        [step * 15, [from, 200]],
        [step * 15 + 7, [(from + to) / 2, to < from ? 300 : 130]],
      ];
    };
    film.shapes([{ x: 0, y: 0, w: 78, fill }], { pos: [...hop(0), ...hop(1), ...hop(2), [45, [seat(3), 200]]] });
  });
  return film;
};

export const checkinRing = () => {
  const film = new Film('checkin-ring', 80, 80, 30, 150);
  const ring = circle(40, 40, 35, 'none', {
    stroke: blend([c.rose, c.sun, c.teal], 'd'),
    'stroke-width': 5,
    'stroke-dasharray': '150 70',
    'stroke-linecap': 'round',
  });
  film.show(film.picture(circle(40, 40, 35, 'none', { stroke: c.fog, 'stroke-width': 5 }), 80, 80, undefined, 2), {
    x: 40,
    y: 40,
  });
  film.show(film.picture(ring, 80, 80, undefined, 2), {
    x: 40,
    y: 40,
    turn: [
      [0, 0, 'line'],
      [150, 720],
    ],
  });
  return film;
};

/** a flying saucer shines on a full power-up */
export const saucer = (name: string, color: string, badge?: string) => {
  const film = new Film(name, 650, 750, 24, 71, 1);
  const ray = path(
    'M250 0H400L600 560H50Z',
    blend([
      [0, color, 0.8],
      [1, color, 0.05],
    ]),
  );
  film.show(
    film.picture(ray, 650, 560, undefined, 0.4),
    { x: 325, y: 190, seen: swing(71, 3, 65, 100), size: swing(71, 2, [98, 100], [104, 100]) },
    { pivot: [0.5, 0] },
  );
  const ship =
    ellipse(200, 70, 82, 66, '#CFF1FF', { opacity: 0.9 }) +
    ellipse(172, 44, 22, 14, c.white, { opacity: 0.8 }) +
    ellipse(200, 118, 190, 52, c.deep) +
    ellipse(200, 106, 190, 50, blend(['#9B7BF0', c.violet])) +
    [40, 120, 200, 280, 360].map((x, i) => circle(x, 112 + (i === 2 ? 20 : i % 2 ? 15 : 0), 13, color)).join('') +
    (badge ? sign(badge, 200, 62, 84) : at(200, 62, coin(), 0.8));
  film.show(film.picture(ship, 400, 180, undefined, 0.7), {
    pos: swing(71, 2, [325, 122], [325, 100]),
    turn: swing(71, 1, -4, 4),
    size: 110,
  });
  return film;
};

/** shimmer over a full tile, and lights that run along the base */
export const fullPower = () => {
  const film = new Film('power-full', 195, 225, 30, 60);
  const one = film.picture(sparkle(18, 18, 17), 36, 36);
  [
    [30, 40],
    [160, 60],
    [40, 170],
    [150, 180],
    [98, 24],
    [170, 120],
    [22, 106],
  ].forEach(([x = 0, y = 0], i) => {
    const from = i * 5;
    film.show(one, {
      x,
      y,
      size: [
        [from, 0],
        [from + 9, 110],
        [from + 20, 0],
      ],
      turn: [
        [from, 0],
        [from + 20, 45],
      ],
    });
  });
  return film;
};
export const baseLights = () => {
  const film = new Film('power-base', 490, 140, 30, 60);
  for (let i = 0; i < 9; i++)
    film.shapes([{ x: 0, y: 0, w: 16, fill: i % 2 ? gold.light : c.white }], {
      x: 45 + i * 50,
      y: 88,
      seen: [
        [0, 30],
        [i * 5 + 1, 30],
        [i * 5 + 9, 100],
        [i * 5 + 18, 30],
        [60, 30],
      ],
    });
  return film;
};
export const recharge = () => {
  const film = new Film('recharge-fill', 195, 225, 25, 26);
  const liquid =
    rect(0, 0, 150, 170, 26, blend(['#9BE3EF', c.teal], 'v'), { opacity: 0.85 }) +
    line('M14 12Q42 2 75 12T136 12', c.white, 7, { opacity: 0.8 });
  film.show(
    film.picture(liquid, 150, 170),
    {
      x: 97,
      y: 205,
      size: [
        [0, [100, 0], 'out'],
        [18, [100, 100]],
        [25, [100, 100]],
      ],
      seen: [
        [0, 100],
        [18, 100],
        [25, 0],
      ],
    },
    { pivot: [0.5, 1] },
  );
  film.show(film.picture(roundSign(80, gold.main, sign('high-voltage', 40, 40, 54)), 80, 80), {
    x: 97,
    y: 112,
    size: [
      [10, 0, 'back'],
      [18, 100],
      [25, 120],
    ],
    seen: [
      [10, 100],
      [20, 100],
      [25, 0],
    ],
  });
  return film;
};
