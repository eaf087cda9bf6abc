import { OptimisticUpdates, useOptimisticRecord } from '#/shared/reading';
import type { Card } from './card';

/** What the user has done to cards, for every place that shows them. */
export const changedCards = new OptimisticUpdates<Card>();

export const useLatestCard = (card: Card): Card => useOptimisticRecord(changedCards, card.id, card);
