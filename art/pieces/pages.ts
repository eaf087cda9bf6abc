/** Whole pages and scenes: the code screen, the first-run guide, meetings of friends. */
import { palette as c, gold } from '#/shared/style/palette';
import {
  at,
  circle,
  cloud,
  ellipse,
  emoji,
  g,
  gradient,
  heart,
  line,
  path,
  rect,
  type Spot,
  seededRandom,
  sparkle,
  spread,
  star,
} from '../kit/svg';
import { type FriendName, friend } from './friends';
import { giftCard } from './gifts';
import { coin, gem } from './things';
import { skyline } from './town';

/** a friend whose feet stand on x, y */
const stand = (x: number, y: number, size: number, name: FriendName, look?: Parameters<typeof friend>[1]) =>
  at(x - 100 * size, y - 188 * size, friend(name, look), size);

const clouds = (places: Spot[], opacity: number) =>
  g(
    spread(places, (x, y, size) => cloud(x, y, size, c.white)),
    { opacity },
  );

/** clouds at the bottom of a page, 375 x 812. Text and cards cover everything above them */
export const footClouds = () =>
  clouds(
    [
      [24, 804, 1.5],
      [140, 812, 1.7],
      [262, 804, 1.5],
      [372, 812, 1.7],
    ],
    0.16,
  ) +
  clouds(
    [
      [80, 826, 1.5],
      [206, 830, 1.6],
      [326, 826, 1.5],
    ],
    0.2,
  );

/** clouds over the code screen, 375 x 640, thicker towards the foot */
export const codeClouds = () =>
  clouds(
    [
      [56, 156, 0.7],
      [336, 74, 0.5],
      [330, 214, 0.8],
    ],
    0.2,
  ) +
  clouds(
    [
      [20, 560, 1.7],
      [190, 585, 1.9],
      [355, 550, 1.8],
      [90, 625, 3],
      [290, 625, 3],
    ],
    0.12,
  ) +
  clouds(
    [
      [60, 620, 1.8],
      [200, 640, 2],
      [330, 615, 1.9],
      [130, 650, 3],
      [290, 650, 3],
    ],
    0.16,
  ) +
  spread(
    [
      [294, 112, 4],
      [74, 106, 3.5],
      [72, 208, 4],
      [300, 166, 4],
    ],
    (x, y, size) => sparkle(x, y, size, c.white, { opacity: 0.7 }),
  );

/** a rainbow that rises from the clouds, 375 x 404: they hide its feet, so nothing shines through them */
export const codeRainbow = () => {
  const bands = ['#FF8FA3', '#FFB37A', '#FFE08A', '#9BE0A8', '#8FC7FF', '#B9A2FF'];
  const arcs = bands.map((color, i) => {
    const radius = 262 - i * 17;
    return path(`M${188 - radius} 344a${radius} ${radius} 0 0 1 ${radius * 2} 0`, 'none', {
      stroke: color,
      'stroke-width': 17.5,
    });
  });
  return (
    g(arcs.join(''), { opacity: 0.42 }) +
    spread(
      [
        [-4, 340, 1],
        [382, 338, 1],
      ],
      (x, y, size) => cloud(x, y, size, '#A99AF3'),
    ) +
    spread(
      [
        [54, 350, 0.8],
        [324, 350, 0.85],
      ],
      (x, y, size) => cloud(x, y, size, '#C1B5F8'),
    )
  );
};

/** two friends meet and clap hands, 169 x 137 */
export const together = () =>
  stand(50, 130, 0.55, 'harry', { mood: 'joy', right: 'up', left: 'hip' }) +
  stand(124, 130, 0.55, 'max', { mood: 'joy', left: 'up', right: 'hip' }) +
  spread(
    [
      [86, 14, 8],
      [68, 8, 4],
      [106, 6, 5],
    ],
    (x, y, size) => sparkle(x, y, size, gold.main),
  );

/** friends round a calendar, 250 x 150 */
export const calendar = () => {
  const day = (i: number) => {
    const [x, y] = [89 + (i % 5) * 18, 64 + Math.floor(i / 5) * 16];
    return i === 7 ? heart(x, y, 8, c.rose) : circle(x, y, 4.5, i < 7 ? '#C9BDF5' : c.fog);
  };
  return (
    ellipse(125, 141, 112, 7, c.ink, { opacity: 0.12 }) +
    rect(68, 18, 114, 112, 14, c.ink, { opacity: 0.1, transform: 'translate(0 4)' }) +
    rect(68, 18, 114, 112, 14, c.white) +
    path('M82 18H168A14 14 0 0 1 182 32V48H68V32A14 14 0 0 1 82 18Z', gradient(['#8B68F0', c.violet])) +
    spread(
      [
        [96, 18],
        [154, 18],
      ],
      (x, y) => rect(x - 3.5, y - 9, 7, 20, 3.5, gold.main),
    ) +
    line('M106 34H144', c.white, 6, { opacity: 0.8 }) +
    Array.from({ length: 15 }, (_, i) => day(i)).join('') +
    stand(40, 140, 0.56, 'polly', { mood: 'joy', right: 'point', left: 'hip' }) +
    stand(210, 140, 0.56, 'sam', { mood: 'happy', left: 'wave', right: 'hip' })
  );
};

/** the coach of the writing aid in a disc, 94 x 94 */
export const coach = (right: 'wave' | 'point' | 'up') => {
  const disc = ellipse(47, 47, 45, 45, gradient(['#E6DFFB', '#C9BDF5']));
  return (
    disc +
    at(3, 4, friend('coal', { right, left: 'hip', mood: right === 'up' ? 'joy' : 'happy' }), 0.44) +
    (right === 'up' ? star(80, 22, 8, gold.main) : '')
  );
};

const tour: Record<number, { sky: [string, string]; scene: () => string }> = {
  1: {
    sky: ['#8B68F0', '#D65DB1'],
    scene: () =>
      stand(78, 470, 0.82, 'polly', { left: 'wave', right: 'hip', mood: 'joy' }) +
      stand(298, 470, 0.82, 'feddy', { left: 'hip', mood: 'wink' }) +
      stand(188, 504, 1.02, 'harry', { left: 'up', right: 'up', mood: 'joy' }) +
      emoji('waving-hand', 188, 190, 78) +
      spread(
        [
          [92, 236, 12],
          [290, 210, 14],
          [130, 150, 8],
          [252, 140, 9],
        ],
        (x, y, size) => sparkle(x, y, size),
      ),
  },
  2: {
    sky: ['#5C3EEB', '#00BCD4'],
    scene: () => {
      const card = (y: number, name: string, wide: number) =>
        rect(96, y, 236, 64, 20, c.white) +
        emoji(name, 132, y + 32, 38) +
        line(`M166 ${y + 32}H${166 + wide}`, c.fog, 12);
      return (
        card(170, 'star-struck', 130) +
        card(246, 'slightly-smiling-face', 96) +
        card(322, 'thinking-face', 116) +
        stand(88, 510, 1.05, 'iro', { right: 'point', mood: 'happy' })
      );
    },
  },
  3: {
    sky: ['#FF9671', '#D65DB1'],
    scene: () =>
      stand(188, 500, 1.5, 'amy', { left: 'up', right: 'up', mood: 'joy' }) +
      spread(
        [
          [60, 210, 0.8],
          [132, 140, 0.62],
          [246, 130, 0.7],
          [318, 220, 0.85],
          [40, 340, 0.6],
          [338, 350, 0.62],
          [188, 200, 0.5],
        ],
        (x, y, size) => at(x, y, coin(), size),
      ),
  },
  4: {
    sky: ['#845EC2', '#FF6F91'],
    scene: () =>
      stand(112, 490, 1.15, 'coal', { right: 'point', left: 'hip', mood: 'proud' }) +
      stand(274, 490, 1.15, 'will', { left: 'up', right: 'up', mood: 'joy' }) +
      at(196, 196, gem(), 1.5) +
      spread(
        [
          [96, 160, 14],
          [300, 150, 12],
          [120, 262, 9],
          [288, 262, 10],
        ],
        (x, y, size) => sparkle(x, y, size),
      ),
  },
  5: {
    sky: ['#00A7BE', '#5C3EEB'],
    scene: () =>
      rect(48, 150, 280, 16, 8, '#C9BDF5') +
      rect(48, 286, 280, 16, 8, '#C9BDF5') +
      [
        ['wrapped-gift', 98, 112],
        ['headphone', 188, 112],
        ['ticket', 278, 112],
        ['teddy-bear', 98, 246],
        ['hot-beverage', 278, 246],
      ]
        .map(([what, x, y]) => emoji(String(what), Number(x), Number(y), 70))
        .join('') +
      at(128, 184, giftCard()) +
      stand(188, 510, 1.2, 'ronreef', { left: 'up', right: 'up', mood: 'joy' }),
  },
  6: {
    sky: ['#4C32CC', '#FF9671'],
    scene: () =>
      (['will', 'sam', 'max', 'rain'] as const)
        .map((name, i) =>
          stand([46, 118, 258, 330][i] ?? 0, i % 3 ? 452 : 478, 0.68, name, { left: 'up', right: 'up', mood: 'joy' }),
        )
        .join('') +
      stand(188, 510, 1.02, 'harry', { mood: 'joy', left: 'up', right: 'up' }) +
      emoji('party-popper', 70, 200, 70) +
      emoji('rocket', 286, 180, 92),
  },
};

/** a page of the first-run guide, 375 x 812: its lower third is plain, as the background of white text */
export const guidePage = (page: number) => {
  const { sky = ['#5C3EEB', '#D65DB1'], scene } = tour[page] ?? {};
  const random = seededRandom(page * 13);
  const confetti = Array.from({ length: 34 }, () => {
    const color = [c.white, gold.light, '#FFB3C7', '#9BE3EF'][Math.floor(random() * 4)] ?? c.white;
    return circle(random() * 375, random() * 500, 1.5 + random() * 3, color, { opacity: 0.6 });
  });
  return (
    rect(0, 0, 375, 812, 0, gradient(sky)) +
    confetti.join('') +
    spread(
      [
        [60, 96, 0.6],
        [320, 60, 0.7],
        [350, 300, 0.5],
      ],
      (x, y, size) => cloud(x, y, size, c.white, { opacity: 0.25 }),
    ) +
    at(0, 448, skyline(375, c.white, { seed: page + 3, opacity: 0.28 })) +
    path('M0 812V578Q90 544 188 562T375 556V812Z', gradient(['#4C32CC', '#291A83'])) +
    path('M0 586Q90 552 188 570T375 564V556Q280 544 188 562T0 578Z', c.white, { opacity: 0.14 }) +
    at(0, 96, scene?.() ?? '')
  );
};
