import { type ComponentType, lazy } from 'react';
import { whenOnline } from '#/shared/device/connection';

const SHORTEST_WAIT = 500;
const LONGEST_WAIT = 30_000;

async function persistently<Code>(load: () => Promise<Code>): Promise<Code> {
  for (let wait = SHORTEST_WAIT; ; wait = Math.min(2 * wait, LONGEST_WAIT)) {
    try {
      return await load();
    } catch (error) {
      console.error('A part of the app did not load; trying again', error);
      await new Promise((resolve) => setTimeout(resolve, wait));
      await whenOnline();
    }
  }
}

/** A component whose code comes when it first shows. A lost connection delays it; it would otherwise end the whole app. */
export const fetchedLater = <P>(load: () => Promise<ComponentType<P>>) =>
  lazy(async () => ({ default: await persistently(load) }));
