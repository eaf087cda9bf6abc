import { useEffect } from 'react';
import { useStateResetOnOpen } from '#/shared/common/useStateResetOnOpen';

/**
 * Returns a function that tells whether the form is still open. A dialog that stays mounted passes whether it's visible:
 * once it has closed, the function keeps returning false, also if the dialog opens again.
 */
export function useIsOpen(visible = true): () => boolean {
  const [closing] = useStateResetOnOpen(visible, new AbortController());
  useEffect(() => (visible ? () => closing.abort() : undefined), [closing, visible]);
  return () => !closing.signal.aborted;
}
