import { useQuery } from '@tanstack/react-query';
import { useContext, useSyncExternalStore } from 'react';
import { SceneId } from '#/app/router/sceneId';
import { client } from './client';
import { type Known, type Reader, recordQuestion } from './question';
import { type Reading, readingOf } from './reading';
import { copyOf, followCopies } from './remembered';

/** What the phone has kept of an answer, for a part that asks only later. See `remembered`. */
export const useCopy = <T, Args extends unknown[]>(read: Reader<T, Args>, ...args: Known<Args>): T | undefined =>
  useSyncExternalStore(followCopies, () => copyOf(read, args) as T | undefined);

/**
 * A record that a part shows: `const { record, failed, again } = useRecord(readProfile, email)`.
 * It is asked for as soon as all arguments are known, and anew when one changes.
 */
export function useRecord<T, Args extends unknown[]>(read: Reader<T, Args>, ...args: Known<Args>): Reading<T> {
  const question = recordQuestion(useContext(SceneId), read, args);
  const copy = useCopy(read, ...args);
  return readingOf(useQuery(question, client), question.queryKey, question.enabled, copy);
}
