import { Changes, useLatest } from '#/shared/reading';
import type { Card } from './card';

/** What the user has done to cards, for every place that shows them. */
export const cards = new Changes<Card>();

export const useLatestCard = (card: Card): Card => useLatest(cards, card.id, card);
