import { useEffect, useRef, useState } from 'react';
import { store, useAppSelector } from '#/app/store';
import { townhallReload } from '#/shared/actions';
import { useTimers } from '#/shared/scene/hooks';

/** The back end has counted what was written by then. */
const COUNTED = 500;

/** How often a form or a post has asked the lists to read again. What was asked for before they opened is in them already. */
export function useReloads(): number {
  const isWanted = useAppSelector(({ main }) => main.townhallreload);
  const [count, setCount] = useState(0);
  const after = useTimers();
  const isOpen = useRef(false);
  useEffect(() => {
    if (isWanted) {
      store.dispatch(townhallReload(false));
      if (isOpen.current) after(COUNTED, () => setCount((so) => so + 1));
    }
    isOpen.current = true;
  }, [isWanted, after]);
  return count;
}

/** Reads a list again each time that it was asked for. */
export function useReload(reloads: number, reload: () => void): void {
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => {
    if (reloads > 0) latest.current();
  }, [reloads]);
}
