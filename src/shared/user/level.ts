import { useSyncExternalStore } from 'react';
import { listeners } from '#/shared/listeners';

let level: number | undefined;
const { follow, tell } = listeners();

export function learnLevel(next: number | undefined): void {
  level = next;
  tell();
}

/** The level that the user's cloud record tells; the row holds the one that the user has seen celebrated. */
export const useCloudLevel = (): number | undefined => useSyncExternalStore(follow, () => level);
