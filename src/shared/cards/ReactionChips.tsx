import type { Card } from './card';

/** How many have reacted to a card, and how: takes the card as it was read, and follows what the user adds to it. */
export function ReactionChips(_: { card: Card }) {
  return null;
}
