/** Raised hands of the check-in row. */
import { palette as c, darker, lighter } from '#/shared/style/palette';
import { at, circle, emoji, gradient, inside, path, rect } from '../kit/svg';

export const gestures = {
  standard: 'raised-hand',
  peace: 'victory-hand',
  rockon: 'sign-of-the-horns',
  point: 'index-pointing-up',
  fist: 'raised-fist',
  love: 'love-you-gesture',
} as const;
export const skinTones = {
  white: 'light',
  cream: 'medium-light',
  tan: 'medium',
  brown: 'medium-dark',
  black: 'dark',
} as const;
export const sleeves = { blue: '#3A6FD8', suit: '#3B3168', pink: c.rose, green: '#3E9A62' } as const;
export type Hand = { gesture: keyof typeof gestures; skin: keyof typeof skinTones; sleeve: keyof typeof sleeves };

/** a hand that comes out of its sleeve, 20 x 40 */
export const raisedHand = ({ gesture, skin, sleeve }: Hand) => {
  const color = sleeves[sleeve];
  const cuff = sleeve === 'suit' ? c.white : lighter(color, 0.3);
  const arm = 'M4.5 22H15.5L17 41H3Z';
  return (
    path(arm, gradient([color, darker(color, 0.25)])) +
    inside(path(arm, ''), rect(12, 20, 8, 22, 0, c.ink, { opacity: 0.14 })) +
    emoji(`${gestures[gesture]}-${skinTones[skin]}`, 10, 11.5, 21) +
    rect(3.4, 20.5, 13.2, 4.2, 2.1, cuff)
  );
};

/** a raised hand in a disc, 100 x 100 */
export const handInDisc = (hand: Hand) => {
  const disc = circle(50, 50, 50, gradient(['#F1EDFD', '#D9CFF8']));
  return disc + inside(disc, at(22, 13, raisedHand(hand), 2.8));
};
