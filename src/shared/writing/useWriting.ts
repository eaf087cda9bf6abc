import { useEffect, useState, useSyncExternalStore } from 'react';
import type { Meters } from './meters';
import { readThresholds } from './thresholds';
import { type Subject, Writing, type Written } from './Writing';

/** Follows one thing about a text. The part redraws only when that changes, so select plain values or stored ones. */
export const useWriting = <T>(writing: Writing, select: (written: Written) => T): T =>
  useSyncExternalStore(writing.follow, () => select(writing.now));

export const useMeters = (writing: Writing): Meters => useSyncExternalStore(writing.follow, () => writing.meters);

/** The cloud knows better than the app when a text is worth asking for its tone. */
export function useThresholds(writing: Writing): void {
  useEffect(() => {
    readThresholds().then(
      (thresholds) => thresholds && writing.learnThresholds(thresholds),
      (error: unknown) => console.warn('The effort thresholds were not read', error),
    );
  }, [writing]);
}

/** An empty text for a field of a form. */
export function useNewWriting(subject?: Subject): Writing {
  const [writing] = useState(() => new Writing(subject));
  useThresholds(writing);
  return writing;
}
