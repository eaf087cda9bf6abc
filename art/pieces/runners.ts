/** The runners of the track. */
import { palette as c, deeper, gold } from '#/shared/style/palette';
import { circle, ellipse, g, gradient, line, path, rect, softShadow, star, words } from '../kit/svg';
import { type FriendName, friend, friends } from './friends';

type Costume = { who: FriendName; front: () => string; back?: () => string };
/** runner of the track; each stage is a costume */
const costumes = {
  Starter1: { who: 'will', front: () => '' },
  Starter2: { who: 'amy', front: () => path('M48 84Q100 62 152 84L154 96Q100 76 46 96Z', c.violet) },
  Stage1: {
    who: 'harry',
    front: () =>
      path('M50 76Q52 36 100 36Q148 36 150 76Z', gradient(['#FF7A9A', '#E84C77'])) +
      path('M46 74Q100 60 182 76Q186 86 150 84Q98 72 48 84Z', '#C93A65') +
      star(100, 56, 11, c.white),
  },
  Stage2: {
    who: 'sam',
    back: () => path('M62 112L22 182Q60 168 100 180Q140 168 178 182L138 112Z', gradient(['#FF5C6C', '#C92245'])),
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
  Stage4: {
    who: 'polly',
    front: () =>
      path('M46 66Q60 22 100 26Q140 22 154 66Q126 50 100 54Q74 50 46 66Z', '#3A2E6B') +
      star(100, 42, 8, c.white) +
      path('M70 92Q82 84 95 92Q95 110 82 110Q70 108 70 92Z', '#3A2E6B') +
      line('M54 80L146 78', '#3A2E6B', 3.6),
  },
  Stage5: {
    who: 'feddy',
    front: () =>
      ellipse(100, 60, 66, 13, '#8A5A3C') +
      path('M66 58C66 24 80 18 100 26C120 18 134 24 134 58Z', gradient(['#C98B5A', '#A66A40'])) +
      path('M66 50Q100 60 134 50V58Q100 68 66 58Z', c.rose) +
      path('M76 138Q100 158 124 138L100 168Z', c.rose),
  },
  Stage6: {
    who: 'ronreef',
    front: () =>
      path('M56 62L104 -22L144 62Z', gradient([c.violet, c.night])) +
      ellipse(100, 62, 58, 11, c.night) +
      star(98, 32, 9, c.sun) +
      star(116, 48, 5, c.white) +
      star(84, 50, 4.5, c.white),
  },
  Stage7: {
    who: 'iro',
    front: () =>
      path('M56 76Q100 62 144 76L147 90Q100 76 53 90Z', '#E8324F') +
      path('M146 78L178 66L172 84ZM148 84L180 90L168 102Z', '#C92245') +
      line('M60 176L140 116', '#3A2E6B', 6) +
      circle(100, 146, 8, c.sun),
  },
  Stage8: {
    who: 'rain',
    front: () =>
      line('M42 78H158', '#8A5A3C', 10) +
      [78, 122]
        .map(
          (x) => circle(x, 76, 18, '#BFE8FF', { stroke: gold.dark, 'stroke-width': 6 }) + circle(x - 5, 70, 5, c.white),
        )
        .join('') +
      path('M60 140Q100 162 140 140V156Q100 178 60 156Z', c.rose) +
      path('M136 146L172 156L150 172Z', c.rose),
  },
  Stage9: {
    who: 'coal',
    back: () => path('M58 108L14 186Q58 174 100 184Q142 174 186 186L142 108Z', gradient(['#8B68F0', c.deep])),
    front: () =>
      path('M58 50L50 8L76 28L100 0L124 28L150 8L142 50Q100 38 58 50Z', gradient([gold.hi, gold.main]), {
        stroke: gold.dark,
        'stroke-width': 3,
        'stroke-linejoin': 'round',
      }) +
      circle(100, 32, 6, c.rose) +
      circle(72, 36, 4.5, c.teal) +
      circle(128, 36, 4.5, c.teal) +
      star(100, 146, 14, gold.light),
  },
} satisfies Record<string, Costume>;
export type Stage = keyof typeof costumes;
export const stages = Object.keys(costumes) as Stage[];
export const runner = (stage: Stage, view: 'front' | 'side' = 'front') => {
  const k: Costume = costumes[stage],
    side = view === 'side',
    col = friends[k.who].color;
  const legs = side
    ? line('M92 166Q78 184 54 180M110 166Q132 172 134 190', deeper(col, 0.6), 14) +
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
      legs: !side,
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
