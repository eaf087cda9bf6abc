import { useEffect, useState } from 'react';
import type { Card } from '#/shared/cards/card';
import { useMotionEnabled } from '#/shared/common/useMotionEnabled';
import { useTimers } from '#/shared/scene/hooks';

/** Milliseconds after which the card has faded in. Later it must not fade in again when the list scrolls back to it. */
const NEW_MS = 600;

/** Returns the id of the feed's first card while it is new: the feed was shown without it before. */
export function useNewCard(cards: readonly Card[]): string | undefined {
  const motionEnabled = useMotionEnabled();
  const after = useTimers();
  const [before, setBefore] = useState(cards);
  const [newCard, setNewCard] = useState<string>();
  if (before !== cards) {
    const first = cards[0]?.id;
    setBefore(cards);
    if (first && before.length > 0 && !before.some(({ id }) => id === first)) setNewCard(first);
  }
  useEffect(() => (newCard ? after(NEW_MS, () => setNewCard(undefined)) : undefined), [after, newCard]);
  return motionEnabled ? newCard : undefined;
}
