/** The friendly characters: one body kit, eleven people. A friend is drawn in a box of 200 x 200 and stands on y = 188. */
import { palette as c, deeper, gold, lighter } from '#/shared/style/palette';
import { at, circle, ellipse, emoji, g, gradient, inside, line, path, softShadow } from '../kit/svg';

export type Mood = 'blink' | 'happy' | 'joy' | 'calm' | 'wow' | 'sad' | 'wink' | 'proud' | 'shy';
export type Arm = 'none' | 'down' | 'wave' | 'up' | 'hip' | 'hold' | 'point';
type Friend = {
  color: string;
  body: keyof typeof bodies;
  top?: (col: string) => string;
  hold?: string;
  face?: number;
  extra?: (col: string) => string;
};

const bodies = {
  bean: 'M100 38C138 38 158 70 158 112C158 152 138 176 100 176C62 176 42 152 42 112C42 70 62 38 100 38Z',
  pear: 'M100 40C126 40 138 62 142 88C147 112 162 122 162 146C162 168 138 177 100 177C62 177 38 168 38 146C38 122 53 112 58 88C62 62 74 40 100 40Z',
  block:
    'M70 46H130C150 46 156 56 157 74L160 144C161 168 150 176 128 176H72C50 176 39 168 40 144L43 74C44 56 50 46 70 46Z',
  cloud:
    'M64 176C38 176 26 158 30 140C18 126 26 102 44 98C42 72 66 54 86 62C98 40 134 44 138 70C160 70 172 92 162 110C178 122 176 148 162 156C160 170 148 176 134 176Z',
  drop: 'M104 26C110 52 158 76 158 124C158 156 134 176 100 176C66 176 42 156 42 124C42 82 92 62 104 26Z',
  egg: 'M100 34C132 34 154 76 154 116C154 154 132 176 100 176C68 176 46 154 46 116C46 76 68 34 100 34Z',
  coral:
    'M58 176C40 150 40 118 46 96C34 88 30 66 42 60C54 56 60 68 62 78C70 72 78 70 84 70C78 56 80 34 96 34C112 34 112 56 108 70C118 70 128 72 136 78C138 64 148 54 160 60C170 68 164 88 152 96C160 120 160 150 142 176Z',
};

/** an open eye, which all characters in the app share */
export const openEye = (x: number, y: number, rx = 6.6, ry = 8.4) =>
  ellipse(x, y, rx, ry, c.ink) +
  circle(x + 2.2, y - 3.2, 2.5, c.white) +
  circle(x - 2, y + 3, 1.2, c.white, { opacity: 0.6 });

const face = (mood: Mood, y: number, ink: string) => {
  const eye = (x: number, rx?: number, ry?: number) => openEye(x, y, rx, ry);
  const arc = (x: number, up = true) =>
    line(
      up ? `M${x - 8} ${y + 2}Q${x} ${y - 9} ${x + 8} ${y + 2}` : `M${x - 8} ${y - 2}Q${x} ${y + 7} ${x + 8} ${y - 2}`,
      ink,
      4.2,
    );
  const cheeks =
    ellipse(68, y + 15, 8.5, 5.6, c.blush, { opacity: 0.85 }) +
    ellipse(132, y + 15, 8.5, 5.6, c.blush, { opacity: 0.85 });
  const grin = (w: number, h: number) => {
    const m = `M${100 - w} ${y + 12}Q100 ${y + 15} ${100 + w} ${y + 12}Q${100 + w - 1} ${y + 12 + h} 100 ${y + 12 + h}Q${100 - w + 1} ${y + 12 + h} ${100 - w} ${y + 12}Z`;
    return path(m, '#6B1D3F') + inside(path(m, ''), ellipse(100, y + 14 + h, w * 0.75, h * 0.55, '#FF6F7F'));
  };
  const smile = line(`M91 ${y + 13}Q100 ${y + 22} 109 ${y + 13}`, ink, 4);
  return (
    cheeks +
    {
      happy: () => eye(82) + eye(118) + grin(11, 14),
      blink: () => arc(82, false) + arc(118, false) + grin(11, 14),
      joy: () => arc(80) + arc(120) + grin(15, 19),
      calm: () => arc(82, false) + arc(118, false) + smile,
      wow: () => eye(81, 8, 10) + eye(119, 8, 10) + ellipse(100, y + 22, 6.5, 8.5, '#6B1D3F'),
      sad: () =>
        eye(82) +
        eye(118) +
        line(`M91 ${y + 21}Q100 ${y + 12} 109 ${y + 21}`, ink, 4) +
        line(`M70 ${y - 13}Q77 ${y - 19} 85 ${y - 18}M130 ${y - 13}Q123 ${y - 19} 115 ${y - 18}`, ink, 3.4),
      wink: () => eye(82) + arc(120) + grin(11, 13),
      proud: () =>
        eye(82) +
        eye(118) +
        smile +
        line(`M73 ${y - 15}Q81 ${y - 20} 89 ${y - 15}M127 ${y - 15}Q119 ${y - 20} 111 ${y - 15}`, ink, 3.4),
      shy: () =>
        arc(82, false) +
        arc(118, false) +
        line(`M94 ${y + 14}Q100 ${y + 19} 106 ${y + 14}`, ink, 3.6) +
        ellipse(68, y + 14, 11, 7, c.blush, { opacity: 0.5 }) +
        ellipse(132, y + 14, 11, 7, c.blush, { opacity: 0.5 }),
    }[mood]()
  );
};

/** hand positions from the shoulder, right side; the left side mirrors them */
const reach: Record<Exclude<Arm, 'none'>, [string, number, number]> = {
  down: ['M150 120Q168 132 166 152', 166, 153],
  wave: ['M150 118Q178 112 182 78', 182, 76],
  up: ['M148 112Q172 92 168 52', 168, 50],
  hip: ['M150 118Q182 128 152 146', 153, 146],
  hold: ['M150 118Q176 136 158 160', 157, 161],
  point: ['M150 122Q174 122 190 112', 191, 111],
};
export const arm = (a: Arm, col: string, left = false) => {
  if (a === 'none') return '';
  const [d, x, y] = reach[a];
  const b = line(d, deeper(col, 0.45), 15) + circle(x, y, 10, lighter(col, 0.12));
  return left ? g(b, { transform: 'translate(200 0) scale(-1 1)' }) : b;
};

const sprout = () =>
  line('M100 40Q100 28 102 18', c.moss, 5) +
  path('M102 20C90 20 80 12 80 0C94 0 102 8 102 20Z', c.leaf) +
  path('M102 20C112 20 124 14 126 2C112 0 104 8 102 20Z', '#8FD46A');
const bow = () =>
  path('M100 40L76 26Q70 40 76 54Z', c.orchid) +
  path('M100 40L124 26Q130 40 124 54Z', c.orchid) +
  circle(100, 40, 8, '#A93A92');
const lamp = () =>
  path('M52 64Q54 30 100 30Q146 30 148 64Q100 54 52 64Z', gradient([gold.light, gold.main])) +
  line('M48 65Q100 53 152 65', gold.dark, 8) +
  circle(100, 44, 12, gold.deep) +
  circle(100, 44, 8, '#FFFBE0');
const rays = (col: string) =>
  Array.from({ length: 15 }, (_, i) =>
    i === 7 || i === 8
      ? ''
      : at(
          100,
          106,
          at(
            0,
            0,
            path('M-13 -54L0 -86L13 -54Z', i % 2 ? lighter(col, 0.3) : c.coral, {
              stroke: i % 2 ? lighter(col, 0.3) : c.coral,
              'stroke-width': 7,
              'stroke-linejoin': 'round',
            }),
            1,
            (i * 360) / 15,
          ),
          [0.98, 1.08],
        ),
  ).join('');
const antenna = () =>
  line('M100 40Q102 26 112 18', c.ink, 4.5) + circle(114, 15, 8, c.sun) + circle(111.5, 12.5, 2.6, c.white);
const glasses = () =>
  circle(81, 100, 15, c.white, { 'fill-opacity': 0.25, stroke: c.ink, 'stroke-width': 4 }) +
  circle(119, 100, 15, c.white, { 'fill-opacity': 0.25, stroke: c.ink, 'stroke-width': 4 }) +
  line('M96 98Q100 95 104 98', c.ink, 4);
const tie = () =>
  path('M100 136L91 143L97 149L92 170L100 177L108 170L103 149L109 143Z', c.rose) +
  path('M100 136L91 143L97 149H103L109 143Z', '#D94A74');
const band = () =>
  path('M50 82Q100 66 150 82L152 95Q100 79 48 95Z', c.white) +
  path('M49 87Q100 71 151 87L151.500 90.500Q100 75 48.500 90.500Z', c.rose);
const halo = () => ellipse(100, 24, 30, 8, 'none', { stroke: c.sun, 'stroke-width': 6 });
const quiff = (col: string) =>
  path('M78 46C76 28 92 18 110 22C104 28 108 32 116 30C114 42 104 48 92 48Z', deeper(col, 0.8));

export const friends = {
  amy: { color: '#F06CB5', body: 'bean', top: bow, hold: 'megaphone' },
  coal: { color: '#6C63A8', body: 'block', top: lamp, hold: 'compass' },
  feddy: { color: c.coral, body: 'egg', top: antenna, hold: 'love-letter' },
  harry: { color: '#FFC53D', body: 'bean', extra: rays, hold: 'balloon' },
  iro: { color: '#7C8BFF', body: 'pear', top: halo, hold: 'crystal-ball' },
  polly: { color: '#7CCB5C', body: 'pear', top: sprout, hold: 'potted-plant' },
  rain: { color: '#8CCBFF', body: 'cloud', hold: 'rosette', face: 112 },
  ronreef: { color: '#FF7F6E', body: 'coral', hold: 'puzzle-piece', face: 108 },
  max: { color: '#2DBFC9', body: 'block', top: quiff, hold: 'briefcase' },
  sam: { color: '#B78BF0', body: 'egg', top: quiff, hold: 'glowing-star' },
  will: { color: '#4FD0A6', body: 'drop', hold: 'red-apple', face: 108 },
} satisfies Record<string, Friend>;
export type FriendName = keyof typeof friends;

const about = (name: FriendName): Friend => friends[name];
export const faceOf = (name: FriendName, mood: Mood) => face(mood, about(name).face ?? 100, c.ink);
/** what a friend carries, with the hand that holds it */
export const held = (name: FriendName, thing = about(name).hold ?? 'balloon') =>
  emoji(thing, 160, 134, 54) + circle(158, 161, 10, lighter(friends[name].color, 0.12));

type Look = { mood?: Mood | 'none'; left?: Arm; right?: Arm; hold?: string; shadow?: boolean; legs?: boolean };
/** a friend in a pose */
export const friend = (
  name: FriendName,
  { mood = 'happy', left = 'down', right = 'wave', hold, shadow = true, legs = true }: Look = {},
) => {
  const { color, body, extra, top } = about(name);
  const outline = bodies[body];
  const shade = deeper(color, 0.7);
  const foot = deeper(color, 0.95);
  return (
    (shadow ? softShadow(100, 190, 58, 7) : '') +
    (legs
      ? line('M80 170V184M120 170V184', deeper(color, 0.6), 13) +
        ellipse(76, 187, 14, 7.5, foot) +
        ellipse(124, 187, 14, 7.5, foot)
      : '') +
    (extra?.(color) ?? '') +
    (left === 'hold' ? '' : arm(left, color, true)) +
    arm(right, color) +
    path(outline, gradient([lighter(color, 0.16), color, deeper(color, 0.2)])) +
    inside(
      path(outline, ''),
      ellipse(100, 166, 40, 34, c.white, { opacity: 0.24 }) +
        path('M168 40C176 110 160 172 96 184L190 190V30Z', shade, { opacity: 0.35 }) +
        ellipse(74, 62, 17, 9, c.white, { opacity: 0.36, transform: 'rotate(-34 74 62)' }),
    ) +
    (top?.(color) ?? '') +
    (name === 'max' ? glasses() + tie() : '') +
    (mood === 'none' ? '' : faceOf(name, mood)) +
    (name === 'will' ? band() : '') +
    (hold || right === 'hold' ? held(name, hold) : '') +
    (left === 'hold' ? arm('hold', color, true) : '')
  );
};
