import { useEffect, useState } from 'react';
import { useTimers } from './hooks';

/** The second half of a double tap comes within this time. */
const DOUBLE_TAP = 300;

/**
 * The `pointerEvents` of a view whose content has just appeared: no taps until it stands, since they were meant for
 * what was there before. `what` tells one content from the next (a question's key); a falsy one means that nothing shows.
 */
export function useTapsAfterEntrance(what: unknown = true, entrance = DOUBLE_TAP): 'auto' | 'box-only' {
  const [standing, setStanding] = useState<unknown>();
  const after = useTimers();
  useEffect(() => {
    if (!what) return undefined;
    const cancel = after(entrance, () => setStanding(what));
    return () => {
      cancel();
      setStanding(undefined);
    };
  }, [after, entrance, what]);
  return what && standing === what ? 'auto' : 'box-only';
}
