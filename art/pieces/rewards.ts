/** The demo company's rewards, each as a square of 360 x 360. */
import { palette as c, darker, gold, lighter } from '#/shared/style/palette';
import { at, circle, emoji, gradient, heart, inside, line, path, rect, softShadow } from '../kit/svg';
import { type FriendName, friend } from './friends';

const grounds = {
  peach: '#FFE3C9',
  sky: '#D6EBFF',
  pink: '#FFE0E8',
  lilac: '#E6DFFB',
  lemon: '#FFF1BF',
  mint: '#D9F3EE',
  lime: '#E2F3D5',
};
type Ground = keyof typeof grounds;

const ground = (color: Ground) =>
  rect(0, 0, 360, 360, 0, grounds[color]) + circle(180, 180, 140, c.white, { opacity: 0.55 });

const thing = (what: string, color: Ground) =>
  ground(color) + softShadow(180, 292, 84, 12, 0.12) + emoji(what, 180, 180, 196);

/** a card to spend somewhere, with a ribbon round it */
const card = (what: string, color: Ground, face: string) =>
  ground(color) +
  softShadow(184, 284, 120, 12, 0.14) +
  at(
    180,
    180,
    rect(-126, -78, 252, 164, 22, darker(face, 0.3)) +
      rect(-126, -84, 252, 164, 22, gradient([lighter(face, 0.22), face])) +
      inside(
        rect(-126, -84, 252, 164, 22, ''),
        rect(58, -84, 26, 164, 0, gold.light) + path('M-126 -84H20L-70 80H-126Z', c.white, { opacity: 0.12 }),
      ) +
      path(
        'M71 -6C55 -44 22 -40 30 -18C34 -8 56 -6 71 -6ZM71 -6C87 -44 120 -40 112 -18C108 -8 86 -6 71 -6Z',
        gold.main,
      ) +
      circle(71, -6, 9, gold.dark) +
      emoji(what, -44, -4, 106),
    1,
    -8,
  );

/** a coupon with its tear-off end */
const coupon = (what: string, color: Ground, face: string) =>
  ground(color) +
  softShadow(184, 280, 124, 11, 0.14) +
  at(
    180,
    180,
    path(
      'M-130 -70H130V-22A22 22 0 0 0 130 22V70H-130V22A22 22 0 0 0 -130 -22Z',
      gradient([lighter(face, 0.22), face]),
      {
        'stroke-linejoin': 'round',
      },
    ) +
      line('M62 -58V58', c.white, 5, { 'stroke-dasharray': '1 14', opacity: 0.9 }) +
      circle(-30, 0, 56, c.white, { opacity: 0.9 }) +
      emoji(what, -30, 0, 82) +
      heart(96, 2, 15, c.white),
    1,
    8,
  );

/** a good cause */
const donation = (what: string, color: Ground) =>
  ground(color) + heart(180, 186, 128, c.rose) + heart(180, 182, 112, '#FFF3F6') + emoji(what, 180, 168, 108);

/** something that several people buy together */
const together = (what: string, color: Ground) => {
  const guest = (name: FriendName, x: number) =>
    at(x, 196, friend(name, { mood: 'joy', left: 'up', right: 'up', shadow: false }), 0.68);
  return ground(color) + guest('polly', 12) + guest('max', 212) + guest('harry', 112) + emoji(what, 180, 112, 138);
};

export const rewards: Record<string, () => string> = {
  coffee: () => thing('hot-beverage', 'peach'),
  cinema: () => coupon('clapper-board', 'sky', '#3A7BEA'),
  lunch: () => thing('bento-box', 'pink'),
  headphones: () => thing('headphone', 'lilac'),
  books: () => thing('books', 'lemon'),
  massage: () => coupon('lotion-bottle', 'mint', '#23A08E'),
  plant: () => thing('potted-plant', 'lime'),
  spa: () => thing('lotus', 'mint'),
  trip: () => together('airplane', 'sky'),
  dayoff: () => thing('beach-with-umbrella', 'lemon'),
  voucher: () => card('shopping-bags', 'pink', '#E0489A'),
  cake: () => thing('birthday-cake', 'lilac'),
  icecream: () => thing('soft-ice-cream', 'pink'),
  bubbletea: () => coupon('bubble-tea', 'peach', '#C9743B'),
  breakfast: () => coupon('pancakes', 'lemon', '#F0943A'),
  pizza: () => together('pizza', 'peach'),
  dinner: () => together('pot-of-food', 'mint'),
  bowling: () => together('bowling', 'lilac'),
  picnic: () => together('strawberry', 'lime'),
  chocolate: () => thing('chocolate-bar', 'peach'),
  flowers: () => thing('bouquet', 'pink'),
  teddy: () => thing('teddy-bear', 'lemon'),
  mug: () => thing('teacup-without-handle', 'mint'),
  jacket: () => thing('coat', 'lilac'),
  shirt: () => thing('t-shirt', 'sky'),
  cap: () => thing('billed-cap', 'lime'),
  backpack: () => thing('backpack', 'mint'),
  umbrella: () => thing('umbrella', 'sky'),
  keyboard: () => thing('keyboard', 'lilac'),
  camera: () => thing('camera', 'peach'),
  bicycle: () => thing('bicycle', 'lime'),
  music: () => card('musical-notes', 'lilac', '#7350EE'),
  games: () => card('video-game', 'sky', '#1D8FD1'),
  groceries: () => card('shopping-cart', 'lime', '#2FA572'),
  transport: () => card('metro', 'lemon', '#F2704A'),
  concert: () => coupon('guitar', 'lilac', '#7350EE'),
  museum: () => coupon('framed-picture', 'lemon', '#D98A0B'),
  gym: () => coupon('running-shoe', 'pink', '#E84C77'),
  course: () => thing('laptop', 'sky'),
  latestart: () => thing('alarm-clock', 'peach'),
  homeoffice: () => thing('house-with-garden', 'lime'),
  trees: () => donation('evergreen-tree', 'lime'),
  school: () => donation('school', 'lemon'),
  animals: () => donation('dog-face', 'peach'),
  meals: () => donation('steaming-bowl', 'pink'),
};
