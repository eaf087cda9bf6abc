import { useEffect, useState } from 'react';
import { useOnline } from '#/shared/scene/hooks';

/** A list of the cloud, asked for whenever a connection comes up, until it is here. Empty meanwhile. */
export function useLoaded<T>(read: () => Promise<T[]>): readonly T[] {
  const online = useOnline();
  const [list, setList] = useState<readonly T[]>();
  const missing = list === undefined;
  useEffect(() => {
    if (!online || !missing) return undefined;
    let closed = false;
    read().then(
      (found) => closed || setList(found),
      (error: unknown) => console.warn('People did not load', error),
    );
    return () => {
      closed = true;
    };
  }, [read, online, missing]);
  return list ?? [];
}
