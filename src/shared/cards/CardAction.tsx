import type { Card } from './card';

/** The button under a card about a post or a session: takes the card, and reads post or session itself. */
export function CardAction(_: { card: Card }) {
  return null;
}
