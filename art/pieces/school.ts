/** The university's welcome images: its square on a feast day, and a shelf of things to learn. */
import { palette as c, gold } from '#/shared/style/palette';
import { at, circle, cloud, ellipse, emoji, gradient, line, path, rect, seededRandom, spread } from '../kit/svg';
import { building } from './buildings';
import { type FriendName, friend } from './friends';
import { light, tree } from './nature';

type Look = Parameters<typeof friend>[1];
const guest = (name: FriendName, x: number, foot: number, size: number, look: Look) =>
  at(x - 100 * size, foot - 188 * size, friend(name, look), size);
/** A friend with the cap of a graduate; the tops of their heads differ. */
const graduate = (name: FriendName, x: number, foot: number, size: number, top: number, look: Look) =>
  guest(name, x, foot, size, look) +
  at(x, foot - (188 - top) * size, emoji('graduation-cap', 0, 0, 74 * size * 1.2), 1, -6);

const confetti = (w: number, h: number) => {
  const random = seededRandom(17);
  const colours = [c.sun, c.rose, c.white, c.mint, '#B78BF0'];
  return Array.from({ length: 46 }, (_, i) =>
    at(random() * w, random() * h, rect(-2, -3.5, 4, 7, 1.4, colours[i % 5] ?? c.white), 1, random() * 180),
  ).join('');
};

/** 375 x 185; a white sheet covers its lowest 20, a button its upper left corner. */
export const graduation = () =>
  rect(0, 0, 375, 185, 0, gradient(['#00A7BE', '#B8EEF4'])) +
  spread(
    [
      [104, 40, 0.42],
      [300, 46, 0.5],
    ],
    (x, y, size) => cloud(x, y, size, c.white, { opacity: 0.55 }),
  ) +
  path('M0 185V132Q90 108 190 120T375 116V185Z', c.white, { opacity: 0.25 }) +
  path('M0 185V148Q100 136 190 142T375 140V185Z', gradient([light.day.grass[0], light.day.grass[1]])) +
  spread(
    [
      [66, 150, 0.46],
      [312, 150, 0.46],
      [350, 154, 0.6],
      [26, 154, 0.6],
    ],
    (x, y, size) => tree(x, y, size, 'day', 'round'),
  ) +
  ellipse(188, 152, 110, 9, light.day.way[0]) +
  at(188 - 180 * 0.42, 150 - 346 * 0.42, building.university(), 0.42) +
  confetti(375, 96) +
  graduate('polly', 64, 166, 0.32, 36, { mood: 'joy', left: 'up', right: 'wave' }) +
  graduate('iro', 112, 168, 0.3, 34, { mood: 'joy', left: 'wave', right: 'hip' }) +
  graduate('coal', 266, 168, 0.3, 44, { mood: 'joy', left: 'hip', right: 'wave' }) +
  graduate('amy', 314, 166, 0.32, 32, { mood: 'joy', left: 'wave', right: 'up' });

/** 375 x 130; a white sheet covers its lowest 20, a button its upper left corner. */
export const lecture = () =>
  rect(0, 0, 375, 130, 0, gradient(['#7C66EE', '#B9A6FF'])) +
  circle(206, 66, 84, c.white, { opacity: 0.12 }) +
  rect(134, 14, 150, 74, 8, '#1F7A5C') +
  rect(134, 14, 150, 74, 8, 'none', { stroke: '#B0714A', 'stroke-width': 5 }) +
  line('M152 34H196M152 48H184M152 62H192', c.white, 3.6, { opacity: 0.8 }) +
  circle(246, 50, 19, 'none', { stroke: gold.light, 'stroke-width': 3.6 }) +
  line('M246 36V50L256 56', gold.light, 3.6) +
  path('M0 130V100Q190 90 375 98V130Z', '#5C46C8') +
  guest('max', 112, 112, 0.42, { mood: 'joy', left: 'hip', right: 'point' }) +
  rect(298, 54, 70, 4, 2, '#4A37A8') +
  rect(298, 94, 70, 4, 2, '#4A37A8') +
  emoji('camera', 316, 40, 28) +
  emoji('potted-plant', 348, 38, 32) +
  emoji('open-book', 316, 80, 30) +
  emoji('artist-palette', 350, 79, 28);
