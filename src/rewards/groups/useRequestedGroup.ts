import { useEffect, useRef } from 'react';

/** Opens the group that a notification has named, as soon as the list has it. Each request is taken once. */
export function useRequestedGroup<G>(requested: G | undefined, take: (group: G) => void): void {
  const latest = useRef(take);
  latest.current = take;
  useEffect(() => {
    if (requested) latest.current(requested);
  }, [requested]);
}
