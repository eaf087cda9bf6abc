import { type ComponentType, createElement, lazy, type ReactNode, useState } from 'react';
import { whenOnline } from '#/shared/device/connection';
import { pause } from '#/shared/records/line';

const SHORTEST_WAIT = 500;
const LONGEST_WAIT = 10_000;

async function persistently<Code>(load: () => Promise<Code>): Promise<Code> {
  for (let wait = SHORTEST_WAIT; ; wait = Math.min(2 * wait, LONGEST_WAIT)) {
    try {
      return await load();
    } catch (error) {
      console.error('A part of the app did not load; trying again', error);
      await pause(wait);
      await whenOnline();
    }
  }
}

/** A component whose code comes later. */
export interface Later<P> {
  (props: P): ReactNode;
  /** Fetches the code; nothing if it is here. */
  fetch(): Promise<ComponentType<P>> | undefined;
}

/**
 * A component whose code comes when it first shows, or when `fetch` asks for it. A lost connection delays it; it would
 * otherwise end the whole app.
 */
export function fetchedLater<P extends object>(load: () => Promise<ComponentType<P>>): Later<P> {
  let code: ComponentType<P> | undefined;
  let coming: Promise<ComponentType<P>> | undefined;
  const fetched = () => (coming ??= persistently(load).then((here) => (code = here)));
  const Waiting = lazy(async () => ({ default: await fetched() }));
  function Fetched(props: P): ReactNode {
    // Code that is here shows at once, while React may hold back for a moment what it had to wait for.
    const [Shown] = useState<ComponentType<P>>(() => code ?? Waiting);
    return createElement(Shown, props);
  }
  return Object.assign(Fetched, { fetch: () => (code ? undefined : fetched()) });
}
