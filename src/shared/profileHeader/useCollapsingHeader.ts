import { useRef } from 'react';
import { store } from '#/app/store';
import { setScrollHeader } from '#/shared/actions';

const FAR = 200;

/** For a tab's list: `<List onScroll={useCollapsingHeader()} …>`. Scrolled far the header shrinks, at the top it is whole. */
export function useCollapsingHeader(): (offset: number) => void {
  const told = useRef(1);
  return (offset) => {
    const next = offset > FAR ? 0 : offset <= 0 ? 1 : told.current;
    if (next === told.current) return;
    told.current = next;
    store.dispatch(setScrollHeader(next));
  };
}
