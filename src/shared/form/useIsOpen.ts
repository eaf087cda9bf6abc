import { useEffect, useRef } from 'react';

/** Returns a function that tells whether the form is still open. A dialog passes whether it's visible. */
export function useIsOpen(visible = true): () => boolean {
  const isOpen = useRef(visible);
  useEffect(() => {
    isOpen.current = visible;
    return () => {
      isOpen.current = false;
    };
  }, [visible]);
  return () => isOpen.current;
}
