import { Changes, useLatest } from '#/shared/reading';
import type { Card } from './card';

/** What the user has done to cards, for every place that shows them. */
export const changedCards = new Changes<Card>();

export const useLatestCard = (card: Card): Card => useLatest(changedCards, card.id, card);
