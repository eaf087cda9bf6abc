import { useEffect, useEffectEvent, useState } from 'react';
import { useTimers } from '#/shared/scene/hooks';

/** Milliseconds until the first entry of a round shows, until the others show below it, and for which a round stays. */
const [FIRST, OTHERS, READ] = [2000, 2000, 6000];

interface Entry {
  id: string;
  /** Milliseconds until it shows, if it is the first of a round. */
  delay?: number;
}

const nothing: readonly never[] = [];

/**
 * Shows news in rounds: one entry, then up to two more below it. The time runs only while the user sees the scene, and
 * an interrupted round starts again. Calls `onShown` once for each entry that was shown.
 */
export function useRounds<T extends Entry>(
  entries: readonly T[],
  seen: boolean,
  onShown: (shown: T) => void,
): { first?: T; others: readonly T[] } {
  const [round, setRound] = useState<readonly T[]>(nothing);
  const [others, setOthers] = useState<readonly T[]>(nothing);
  const [shownIds, setShownIds] = useState<readonly string[]>(nothing);
  const [first] = round;
  const end = () => {
    setRound(nothing);
    setOthers(nothing);
  };
  if (first && !seen) end();
  const waiting = entries.filter(({ id }) => !shownIds.includes(id));
  const begin = useEffectEvent(() => setRound(waiting.slice(0, 3)));
  const finish = useEffectEvent(() => {
    setShownIds([...shownIds, ...round.map(({ id }) => id)]);
    round.forEach(onShown);
    end();
  });
  const after = useTimers();
  const waits = waiting.length > 0;
  const delay = waiting[0]?.delay ?? FIRST;

  useEffect(() => {
    if (!seen || first || !waits) return undefined;
    return after(delay, () => begin());
  }, [after, seen, first, waits, delay]);

  useEffect(() => {
    if (!first) return undefined;
    if (round.length === 1) return after(READ, () => finish());
    const stops = [after(OTHERS, () => setOthers(round.slice(1))), after(OTHERS + READ, () => finish())];
    return () => stops.forEach((stop) => stop());
  }, [after, first, round]);

  return { first, others };
}
