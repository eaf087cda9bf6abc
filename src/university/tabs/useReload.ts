import { useEffect, useRef } from 'react';
import { store, useAppSelector } from '#/app/store';
import { universityReload } from '#/shared/actions';
import { useOnline, useTimers } from '#/shared/scene/hooks';

/** The back end has done its part by then. */
const DONE = 500;

/** Reads a list again when another screen has changed what stands in it, and when the network returns. */
export function useReload(reload: () => void): void {
  const isAsked = useAppSelector(({ main }) => main.universityreload) === 'Y';
  const online = useOnline();
  const after = useTimers();
  const latest = useRef(reload);
  latest.current = reload;
  useEffect(() => {
    if (!isAsked) return;
    // Every list hears it, and the first one takes it back.
    store.dispatch(universityReload('N'));
    after(DONE, () => latest.current());
  }, [isAsked, after]);
  const wasOnline = useRef(online);
  useEffect(() => {
    if (online && !wasOnline.current) latest.current();
    wasOnline.current = online;
  }, [online]);
}
