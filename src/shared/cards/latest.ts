import { useSyncExternalStore } from 'react';
import { listeners } from '#/shared/listeners';
import type { Card } from './card';

interface Changed {
  fields: Partial<Card>;
  /** A card that was read later knows better. */
  until: number;
}

/** So long after a change an answer can arrive that was on its way before it. */
const ON_ITS_WAY = 3000;

/** What the user has changed on cards since they were read: every place that shows a card tells it at once. */
const changes = new Map<string, Changed>();
const { follow, tell } = listeners();

const changesOf = ({ id, readAt = 0 }: Card): Partial<Card> | undefined => {
  const changed = changes.get(id);
  return changed && changed.until >= readAt ? changed.fields : undefined;
};

export const latest = (card: Card): Card => ({ ...card, ...changesOf(card) });

export function changeCard(card: Card, fields: Partial<Card>): void {
  changes.set(card.id, { fields: { ...changesOf(card), ...fields }, until: Date.now() + ON_ITS_WAY });
  tell();
}

/** The card as it was read, with what the user has done to it since. */
export function useLatest(card: Card): Card {
  const changed = useSyncExternalStore(follow, () => changesOf(card));
  return changed ? { ...card, ...changed } : card;
}
