import { useSyncExternalStore } from 'react';
import type { Writing, Written } from './Writing';

/** Follows one thing about a text. The part redraws only when that changes, so select plain values or stored ones. */
export const useWriting = <T>(writing: Writing, select: (written: Written) => T): T =>
  useSyncExternalStore(writing.follow, () => select(writing.now));
