import { useEffect, useRef } from 'react';
import { store, useAppSelector } from '#/app/store';
import { townhallReload } from '#/shared/actions';
import { useTimers } from '#/shared/scene/hooks';

/** The back end has counted what was written by then. */
const COUNTED = 500;

/** Reads a list again when a form or a post asks for it. What was asked for before it opened is in it already. */
export function useReload(reload: () => void): void {
  const isWanted = useAppSelector(({ main }) => main.townhallreload);
  const after = useTimers();
  const latest = useRef(reload);
  latest.current = reload;
  const isOpen = useRef(false);
  useEffect(() => {
    if (isWanted) {
      store.dispatch(townhallReload(false));
      if (isOpen.current) after(COUNTED, () => latest.current());
    }
    isOpen.current = true;
  }, [isWanted, after]);
}
