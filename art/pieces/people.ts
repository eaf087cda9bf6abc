/** Portraits of people: head and shoulders, described by a few words. */
import { palette as c, darker, lighter } from '#/shared/style/palette';
import { at, circle, ellipse, g, gradient, inside, line, path, rect } from '../kit/svg';

const skins = { fair: '#FFDFC9', light: '#FACDA9', tan: '#EDB688', brown: '#BF8257', deep: '#8F5B3C' };
const tints = {
  black: '#2E2638',
  dark: '#4D3128',
  brown: '#83502F',
  auburn: '#B4562F',
  blond: '#EBC06A',
  grey: '#B5AFC4',
  white: '#ECE9F4',
  rose: '#E88AA8',
  sky: '#7FB6E8',
  mint: '#6FC4AE',
  plum: '#8C6BC4',
};
type Extra = 'glasses' | 'round' | 'beard' | 'stubble' | 'earrings' | 'freckles' | 'moustache';

/** the hair behind the head, and the hair on it */
const hairs: Record<string, { back?: (tint: string) => string; front: (tint: string) => string }> = {
  short: {
    front: (t) =>
      path(
        'M56 92C50 48 74 34 102 34C134 34 150 56 144 92C140 78 134 70 126 66C104 72 82 70 72 66C64 72 59 80 56 92Z',
        t,
      ),
  },
  side: {
    front: (t) =>
      path(
        'M56 94C48 46 78 32 108 34C140 36 150 62 144 94C140 80 136 72 128 64C112 72 92 68 84 56C80 68 62 76 56 94Z',
        t,
      ),
  },
  crop: {
    front: (t) => path('M58 82C54 50 76 38 100 38C124 38 146 50 142 82C136 66 124 60 100 60C76 60 64 66 58 82Z', t),
  },
  spiky: {
    front: (t) =>
      path(
        'M56 90C50 66 56 50 66 44L68 34L80 38L88 26L98 35L110 24L117 36L130 32L132 44C146 52 149 70 144 90C138 72 130 66 100 66C70 66 62 72 56 90Z',
        t,
      ),
  },
  curly: {
    front: (t) =>
      [
        [62, 72, 17],
        [70, 52, 18],
        [90, 40, 19],
        [112, 40, 19],
        [131, 53, 18],
        [139, 72, 16],
        [100, 52, 20],
      ]
        .map(([x = 0, y = 0, r = 0]) => circle(x, y, r, t))
        .join(''),
  },
  balding: {
    front: (t) =>
      path('M56 98C50 80 52 66 60 58C62 72 62 84 60 98Z', t) +
      path('M144 98C150 80 148 66 140 58C138 72 138 84 140 98Z', t),
  },
  long: {
    back: (t) =>
      path('M50 88C48 44 74 28 100 28C126 28 152 44 150 88C150 120 156 146 160 160H40C44 146 50 120 50 88Z', t),
    front: (t) => path('M56 96C52 54 76 38 102 38C128 38 148 54 144 96C140 78 130 66 112 54C100 70 72 72 56 96Z', t),
  },
  wavy: {
    back: (t) =>
      path(
        'M46 92C40 46 72 26 100 28C130 26 160 46 154 92C162 106 150 116 158 130C164 146 150 156 140 152H60C50 156 36 146 42 130C50 116 38 106 46 92Z',
        t,
      ),
    front: (t) => path('M56 92C54 54 78 38 100 38C124 38 146 54 144 92C138 74 118 72 104 52C94 72 64 74 56 92Z', t),
  },
  bob: {
    back: (t) =>
      path('M46 92C42 44 72 28 100 28C128 28 158 44 154 92C156 112 154 122 148 130H52C46 122 44 112 46 92Z', t),
    front: (t) => path('M56 92C54 52 78 38 100 38C122 38 146 52 144 92C142 80 138 76 134 74H66C62 76 58 80 56 92Z', t),
  },
  bun: {
    back: (t) => circle(100, 24, 19, t) + circle(95, 19, 7, lighter(t, 0.18)),
    front: (t) => path('M56 92C50 50 76 34 100 34C124 34 150 50 144 92C138 72 124 58 100 56C76 58 62 72 56 92Z', t),
  },
  pony: {
    back: (t) => path('M128 44C168 36 176 84 158 132C152 120 146 96 134 76Z', t),
    front: (t) => path('M56 92C50 50 76 34 100 34C124 34 150 50 144 92C138 74 128 64 118 54C100 68 70 68 56 92Z', t),
  },
  scarf: {
    back: (t) =>
      path('M48 96C42 44 74 26 100 26C126 26 158 44 152 96C152 130 160 150 166 168H34C40 150 48 130 48 96Z', t),
    front: (t) =>
      path(
        'M100 26C66 26 44 52 48 98C50 132 74 148 100 150C126 148 150 132 152 98C156 52 134 26 100 26ZM100 52C124 52 138 70 138 94C138 120 122 138 100 138C78 138 62 120 62 94C62 70 76 52 100 52Z',
        t,
      ) + path('M58 128Q100 168 142 128Q146 152 132 166H68Q54 152 58 128Z', darker(t, 0.12)),
  },
};

const face = (skin: string, extras: Extra[], smile: number) => {
  const eye = (x: number) => ellipse(x, 94, 4.8, 6.2, c.ink) + circle(x + 1.6, 91.6, 1.8, c.white);
  const mouth = [
    () =>
      path('M88 112Q100 116 112 112Q110 124 100 124Q90 124 88 112Z', '#6B1D3F') +
      path('M90 113.500Q100 116.500 110 113.500L109 117H91Z', c.white),
    () => line('M89 113Q100 123 111 113', '#8A2F3F', 3.4),
    () => line('M90 114Q101 121 111 111', '#8A2F3F', 3.4),
  ][extras.includes('beard') ? 0 : smile % 3];
  const brows = line('M76 82Q82 78 89 81M124 82Q118 78 111 81', darker(skin, 0.55), 3);
  const lens = (x: number) =>
    extras.includes('round')
      ? circle(x, 94, 13.5, c.white, { 'fill-opacity': 0.2, stroke: c.ink, 'stroke-width': 2.8 })
      : rect(x - 14, 84, 28, 21, 7, c.white, { 'fill-opacity': 0.2, stroke: c.ink, 'stroke-width': 2.8 });
  return (
    ellipse(70, 106, 8, 5.4, c.blush, { opacity: 0.45 }) +
    ellipse(130, 106, 8, 5.4, c.blush, { opacity: 0.45 }) +
    brows +
    eye(83) +
    eye(117) +
    line('M99 99Q96 105 101 106', darker(skin, 0.28), 2.6) +
    (mouth?.() ?? '') +
    (extras.includes('freckles')
      ? [
          [74, 101],
          [79, 104],
          [84, 102],
          [116, 102],
          [121, 104],
          [126, 101],
        ]
          .map(([x = 0, y = 0]) => circle(x, y, 1.2, darker(skin, 0.35)))
          .join('')
      : '') +
    (extras.includes('glasses') || extras.includes('round')
      ? lens(82) + lens(118) + line('M96 93Q100 91 104 93', c.ink, 2.8)
      : '')
  );
};

const beard = (tint: string, extras: Extra[]) => {
  const full =
    'M57 103C58 130 74 146 100 146C126 146 142 130 143 103C138 116 130 113 120 110Q100 103 80 110C70 113 62 116 57 103Z';
  if (extras.includes('beard')) return path(full, tint);
  if (extras.includes('stubble')) return path(full, tint, { opacity: 0.22 });
  return extras.includes('moustache')
    ? path('M100 106Q88 102 82 111Q92 113 100 110Q108 113 118 111Q112 102 100 106Z', tint)
    : '';
};

const shirts = [c.violet, c.rose, c.teal, '#3E9A62', c.coral, '#3A6FD8', '#E8A020', '#8C4FC0', '#2F4A8A', '#D9597A'];
const grounds = ['#FFE3C9', '#D9F3EE', '#E6DFFB', '#FFD9E2', '#D6EBFF', '#FFF1BF', '#E2F3D5'];
const clothes = (i: number, skin: string) => {
  const color = shirts[(i * 7) % shirts.length] ?? c.violet;
  const torso = 'M18 206C20 168 50 152 80 148H120C150 152 180 168 182 206Z';
  const collar = [
    path('M80 148Q100 176 120 148Z', skin),
    path('M78 147L100 174L122 147Z', skin) +
      path('M78 146L64 158L88 178L100 170ZM122 146L136 158L112 178L100 170Z', lighter(color, 0.45)),
    path('M82 147Q100 164 118 147Z', skin) + line('M79 149Q100 170 121 149', lighter(color, 0.35), 6),
  ][i % 3];
  return (
    path(torso, gradient([lighter(color, 0.12), color])) +
    inside(path(torso, ''), path('M128 140C150 160 150 190 140 210H200V140Z', c.ink, { opacity: 0.1 })) +
    collar
  );
};

export type Looks = [hair: keyof typeof hairs, tint: keyof typeof tints, skin: keyof typeof skins, ...extras: Extra[]];

export const portrait = (i: number, [hair, tint, tone, ...extras]: Looks) => {
  const skin = skins[tone];
  const color = tints[tint];
  const style = hairs[hair];
  const head = 'M100 44C128 44 145 64 144 94C143 126 124 144 100 144C76 144 57 126 56 94C55 64 72 44 100 44Z';
  const ear = (x: number) => circle(x, 98, 9.5, skin) + circle(x, 98, 5, darker(skin, 0.14));
  return (
    rect(0, 0, 200, 200, 0, grounds[(i * 3) % grounds.length] ?? c.mist) +
    circle(150, 40, 62, c.white, { opacity: 0.35 }) +
    at(
      0,
      8,
      (style?.back?.(darker(color, 0.1)) ?? '') +
        rect(84, 126, 32, 34, 12, darker(skin, 0.12)) +
        clothes(i, skin) +
        (hair === 'scarf' ? '' : ear(56) + ear(144)) +
        path(head, skin) +
        inside(path(head, ''), path('M124 40C144 70 140 124 108 150H160V40Z', darker(skin, 0.3), { opacity: 0.14 })) +
        beard(color, extras) +
        face(skin, extras, i) +
        (style?.front(color) ?? '') +
        (extras.includes('earrings') ? circle(56, 111, 3.6, c.sun) + circle(144, 111, 3.6, c.sun) : ''),
    )
  );
};

/** the placeholder for people without a picture: a friendly shape on a pale disc, 180 x 180 */
export const unknownPerson = () => {
  const disc = circle(90, 90, 90, '');
  const shade = gradient(['#C9BDF5', '#A895EA']);
  return (
    circle(90, 90, 90, gradient(['#F1EDFD', '#E2DAFB'])) +
    inside(
      disc,
      g(
        ellipse(90, 172, 62, 54, shade) +
          circle(90, 74, 35, shade) +
          ellipse(78, 58, 11, 7, c.white, { opacity: 0.45, transform: 'rotate(-32 78 58)' }),
      ),
    ) +
    ellipse(79, 76, 3.6, 4.8, c.white) +
    ellipse(101, 76, 3.6, 4.8, c.white) +
    line('M80 88Q90 97 100 88', c.white, 4)
  );
};
