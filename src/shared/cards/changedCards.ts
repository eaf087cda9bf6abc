import { OptimisticUpdates, useOptimisticRecord } from '#/shared/reading';
import type { Card } from './card';

/** Optimistic updates of cards: the user's reactions, and an administrator's reports and warnings. */
export const changedCards = new OptimisticUpdates<Card>();

export const useLatestCard = (card: Card): Card => useOptimisticRecord(changedCards, card.id, card);
