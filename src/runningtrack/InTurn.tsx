import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { listeners } from '#/shared/listeners';

let waiting: readonly object[] = [];
const { follow, tell } = listeners();

function change(next: readonly object[]): void {
  waiting = next;
  tell();
}

/** Around what comes over the track by itself: one after the other. */
export function InTurn({ children }: { children: ReactNode }) {
  const [self] = useState(() => ({}));
  useEffect(() => {
    change([...waiting, self]);
    return () => change(waiting.filter((one) => one !== self));
  }, [self]);
  return useSyncExternalStore(follow, () => waiting[0] === self) && children;
}

/** Whether nothing stands over the track. */
export const useIsClear = (): boolean => useSyncExternalStore(follow, () => waiting.length === 0);
