import { useEffect, useRef, useState } from 'react';

/**
 * Returns a function that tells whether the form is still open. A dialog that stays mounted passes whether it's visible:
 * once it has closed, the function keeps returning false, also if the dialog opens again.
 */
export function useIsOpen(visible = true): () => boolean {
  /** Changes each time the dialog opens or closes. */
  const [turn, setTurn] = useState({ visible, count: 0 });
  if (turn.visible !== visible) setTurn({ visible, count: turn.count + 1 });
  const open = useRef<number>(undefined);
  useEffect(() => {
    open.current = turn.visible ? turn.count : undefined;
    return () => {
      open.current = undefined;
    };
  }, [turn]);
  return () => open.current === turn.count;
}
