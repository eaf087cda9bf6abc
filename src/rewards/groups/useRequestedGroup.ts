import { useEffect, useEffectEvent, useRef } from 'react';

export interface Requested {
  /** Key of the group from a notification. */
  requested?: string;
}

/** Opens the requested group once, as soon as the list contains it. */
export function useRequestedGroup<G extends object>(
  requested: string | undefined,
  groups: readonly G[],
  key: keyof G,
  take: (group: G) => void,
): void {
  const open = useEffectEvent(take);
  const opened = useRef<string>(undefined);
  const found = requested ? groups.find((group) => group[key] === requested) : undefined;
  useEffect(() => {
    if (!found || opened.current === requested) return;
    opened.current = requested;
    open(found);
  }, [found, requested]);
}
