import { useEffect, useState } from 'react';
import { useOnline } from '#/shared/scene/hooks';

/** A list of the cloud, asked for as soon as there is a connection and until it has come. Empty meanwhile. */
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
