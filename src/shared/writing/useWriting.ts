import { useEffect, useState, useSyncExternalStore } from 'react';
import { useRecord } from '#/shared/reading';
import type { Meters } from './meters';
import { readThresholds } from './thresholds';
import { type Subject, Writing, type Written } from './Writing';

/** Follows one thing about a text. The part redraws only when that changes, so select plain values or stored ones. */
export const useWriting = <T>(writing: Writing, select: (written: Written) => T): T =>
  useSyncExternalStore(writing.follow, () => select(writing.now));

export const useMeters = (writing: Writing): Meters => useSyncExternalStore(writing.follow, () => writing.meters);

/** Lets a text that outlives its field know at which scores its tone is worth asking for. */
export function useThresholds(writing: Writing): void {
  const { record: thresholds } = useRecord(readThresholds);
  useEffect(() => {
    if (thresholds) writing.learnThresholds(thresholds);
  }, [writing, thresholds]);
}

/** An empty text for a field of a form. */
export function useNewWriting(subject?: Subject): Writing {
  const [writing] = useState(() => new Writing(subject));
  useThresholds(writing);
  return writing;
}
