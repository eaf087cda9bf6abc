import { useRef } from 'react';
import { store } from '#/app/store';
import { setScrollHeader } from '#/shared/actions';

const COLLAPSE_OFFSET = 200;

/**
 * For a tab's list: `<List onScroll={useCollapsingHeader()} …>`. Collapses the header after some scrolling, and expands
 * it at the list's top.
 */
export function useCollapsingHeader(): (offset: number) => void {
  const reported = useRef(1);
  return (offset) => {
    const next = offset > COLLAPSE_OFFSET ? 0 : offset <= 0 ? 1 : reported.current;
    if (next === reported.current) return;
    reported.current = next;
    store.dispatch(setScrollHeader(next));
  };
}
