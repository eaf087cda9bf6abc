/** What people of the demo company post: photos they took and pictures they drew, each 320 x 320. */
import { palette as c, darker, lighter } from '#/shared/style/palette';
import { at, circle, ellipse, emoji, gradient, inside, line, path, rect, softShadow } from '../kit/svg';
import { type FriendName, friend } from './friends';
import type { Time } from './nature';
import { heaven, hills } from './places';

/** an emoji: its name, the middle of its lower edge, and its size */
type Thing = [what: string, x: number, foot: number, size: number];
const put = ([what, x, foot, size]: Thing) =>
  softShadow(x, foot - size * 0.03, size * 0.4, size * 0.05, 0.18) + emoji(what, x, foot - size / 2, size);

const outside = (time: Time, ...things: Thing[]) =>
  heaven(320, 320, time) + hills(320, 320, 206, time) + things.map(put).join('');

const atTable = (wall: string, ...things: Thing[]) =>
  rect(0, 0, 320, 320, 0, gradient([lighter(wall, 0.2), wall])) +
  rect(184, 26, 104, 116, 10, c.white) +
  inside(rect(192, 34, 88, 100, 6, ''), at(150, 0, heaven(170, 200, 'day'))) +
  rect(233, 34, 6, 100, 0, c.white) +
  path('M0 226H320V320H0Z', gradient(['#D9A273', '#B97B4B'])) +
  rect(0, 222, 320, 9, 0, '#E9BC92') +
  things.map(put).join('');

/** a table from above with a plate on it */
const meal = (cloth: string, dish: string, ...beside: [what: string, x: number, y: number, size: number][]) =>
  rect(0, 0, 320, 320, 0, gradient([lighter(cloth, 0.16), cloth], 'd')) +
  [0, 1, 2, 3, 4].map((i) => rect(i * 72, 0, 26, 320, 0, c.white, { opacity: 0.13 })).join('') +
  circle(160, 172, 112, c.ink, { opacity: 0.14 }) +
  circle(160, 164, 112, c.white) +
  circle(160, 164, 86, '#F1EDFB') +
  emoji(dish, 160, 162, 132) +
  beside.map(([what, x, y, size]) => emoji(what, x, y, size)).join('');

const colleagues = () => {
  const stand = (name: FriendName, x: number, size: number) =>
    at(x - 100 * size, 300 - 188 * size, friend(name, { mood: 'joy', left: 'up', right: 'up' }), size);
  return atTable('#9FD8E8') + stand('sam', 62, 0.84) + stand('feddy', 258, 0.84) + stand('polly', 160, 1);
};

const seaside = () =>
  heaven(320, 320, 'day') +
  rect(0, 176, 320, 70, 0, gradient(['#2FA9D8', '#7FDCE6'])) +
  line('M20 196H70M120 210H190M236 194H292M40 226H96', c.white, 4, { opacity: 0.6 }) +
  path('M0 246Q90 226 180 240T320 234V320H0Z', gradient(['#FFE7B0', '#F6CE84'])) +
  put(['beach-with-umbrella', 216, 300, 122]) +
  put(['sailboat', 74, 206, 56]);

export const photos: Record<string, () => string> = {
  desk: () =>
    atTable('#C9B8F5', ['laptop', 140, 272, 128], ['potted-plant', 48, 262, 84], ['hot-beverage', 252, 284, 66]),
  lunch: () => meal('#F58F8F', 'curry-rice', ['chopsticks', 288, 80, 74], ['teacup-without-handle', 42, 46, 74]),
  breakfast: () => meal('#8FC9F2', 'pancakes', ['strawberry', 44, 272, 58], ['hot-beverage', 280, 48, 76]),
  team: colleagues,
  cat: () => atTable('#F7C6A8', ['cat', 130, 282, 136], ['books', 254, 276, 88]),
  dog: () => outside('day', ['dog', 150, 290, 134], ['soccer-ball', 262, 298, 46]),
  bicycle: () => outside('sunset', ['bicycle', 160, 292, 158]),
  camping: () => outside('night', ['tent', 130, 290, 136], ['fire', 246, 296, 64]),
  garden: () => outside('morning', ['sunflower', 84, 290, 108], ['tulip', 176, 296, 92], ['hibiscus', 258, 292, 80]),
  beach: seaside,
  birthday: () => atTable('#F3B6D3', ['birthday-cake', 150, 284, 140], ['wrapped-gift', 262, 286, 74]),
  reading: () => atTable('#A9DDB8', ['teapot', 240, 280, 96], ['open-book', 112, 290, 128]),
};

const pen = (d: string, color: string, w = 11) => line(d, color, w);
const sheet = (drawing: string) => rect(0, 0, 320, 320, 0, '#FFFDF6') + drawing;

export const sketches: Record<string, () => string> = {
  house: () =>
    sheet(
      pen('M72 258V150L156 84L244 152L240 262L72 258', c.coral) +
        pen('M132 258L134 196L178 194L180 260', c.violet) +
        circle(262, 62, 26, c.sun) +
        pen('M262 16V24M306 62H314M294 30L300 24M228 30L222 24M262 102V110', c.sun, 8) +
        pen('M18 272Q90 258 160 270T304 266', c.leaf, 14),
    ),
  flower: () =>
    sheet(
      pen('M160 172Q150 230 164 290', c.moss, 13) +
        pen('M160 250Q116 246 104 212Q146 210 160 250', c.leaf) +
        [0, 1, 2, 3, 4, 5].map((i) => at(160, 122, ellipse(0, -50, 25, 35, c.rose), 1, i * 60 + 8)).join('') +
        circle(160, 122, 27, c.sun) +
        pen('M150 128Q160 138 171 127', c.ink, 5) +
        circle(151, 116, 4, c.ink) +
        circle(170, 115, 4, c.ink),
    ),
  cat: () =>
    sheet(
      pen('M84 210Q66 130 92 70L130 104Q160 96 192 104L232 66Q256 132 236 208Q220 262 160 262Q100 262 84 210', c.plum) +
        circle(126, 162, 10, c.ink) +
        circle(196, 162, 10, c.ink) +
        pen('M152 190L168 190L160 200Z', c.rose, 8) +
        pen('M160 202Q148 222 132 212M160 202Q174 222 190 212', c.ink, 7) +
        pen('M100 192L46 180M100 206L48 214M220 192L274 178M220 206L276 212', c.smoke, 6),
    ),
  rocket: () =>
    sheet(
      pen('M160 40Q220 100 206 214H114Q100 100 160 40', c.teal) +
        circle(160, 128, 23, c.sun) +
        pen('M114 168L74 222L114 214M206 168L246 222L206 214', c.rose) +
        pen('M138 236Q146 280 160 294Q176 276 182 236', c.coral, 13) +
        pen('M50 70V86M42 78H58M266 96V112M258 104H274M62 268V280M56 274H68', darker(c.sun, 0.1), 6),
    ),
  fish: () =>
    sheet(
      pen('M62 168Q130 88 214 164Q130 248 62 168', c.coral, 13) +
        pen('M214 164L270 116L262 216L214 164', c.coral, 13) +
        circle(108, 156, 9, c.ink) +
        pen('M146 136Q164 166 146 198', c.sun) +
        circle(48, 96, 12, 'none', { stroke: c.teal, 'stroke-width': 6 }) +
        circle(74, 58, 8, 'none', { stroke: c.teal, 'stroke-width': 5 }) +
        pen('M20 284Q60 264 100 284T180 284T260 284T310 280', c.teal, 10),
    ),
  boat: () =>
    sheet(
      pen('M58 208H262Q240 262 200 262H120Q80 262 58 208', c.violet, 12) +
        pen('M160 208V52L238 176H160', c.rose, 12) +
        pen('M142 176L142 88L84 176Z', c.sun, 11) +
        pen('M10 276Q50 256 90 276T170 276T250 276T314 272', c.teal, 11),
    ),
};
