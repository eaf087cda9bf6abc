import { useEffect, useEffectEvent, useRef } from 'react';

export interface Requested {
  /** The key of a group that a notification has named. */
  requested?: string;
}

/** Opens it as soon as the list has it, once. */
export function useRequestedGroup<G extends object>(
  requested: string | undefined,
  groups: readonly G[],
  key: keyof G,
  take: (group: G) => void,
): void {
  const open = useEffectEvent(take);
  const taken = useRef<string>(undefined);
  const found = requested ? groups.find((group) => group[key] === requested) : undefined;
  useEffect(() => {
    if (!found || taken.current === requested) return;
    taken.current = requested;
    open(found);
  }, [found, requested]);
}
