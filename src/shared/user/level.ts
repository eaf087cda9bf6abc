import { useSyncExternalStore } from 'react';

let level: number | undefined;
const listeners = new Set<() => void>();

export function learnLevel(next: number | undefined): void {
  level = next;
  for (const tell of listeners) tell();
}

function follow(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The level that the user's cloud record tells; the row holds the one that the user has seen celebrated. */
export const useCloudLevel = (): number | undefined => useSyncExternalStore(follow, () => level);
