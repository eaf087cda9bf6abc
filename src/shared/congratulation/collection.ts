import { addDays } from '#/shared/time';

export interface Received {
  category?: string;
  date?: string;
  sender_email?: string;
}

/** Numbers of awards that a user has received. */
export interface Collection {
  total: number;
  past30days: number;
  sameSender: number;
}

export const emptyCollection: Collection = { total: 0, past30days: 0, sameSender: 0 };

export function collectionOf(cards: readonly Received[], sender: string, now = new Date()): Collection {
  const since = addDays(now, -30);
  const awards = cards.filter(({ category }) => !category);
  const count = (test: (card: Received) => boolean) => awards.filter(test).length;
  return {
    total: awards.length,
    past30days: count(({ date = '' }) => date.slice(0, 10) >= since),
    sameSender: count(({ sender_email }) => sender_email === sender),
  };
}
