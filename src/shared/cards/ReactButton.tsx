import type { Card } from './card';

/** The user's own reaction to a card, at the end of its row: takes the card as it was read. */
export function ReactButton(_: { card: Card }) {
  return null;
}
