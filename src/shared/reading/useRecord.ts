import { useQuery } from '@tanstack/react-query';
import { useContext, useSyncExternalStore } from 'react';
import { SceneId } from '#/app/router/sceneId';
import { client } from './client';
import { persistedResult, subscribeToPersisted } from './persistedIn';
import { type Fetcher, type NullableArgs, recordQueryOptions } from './query';
import { type RecordResult, recordResultOf } from './recordResult';

/** Returns a fetcher's persisted result without fetching, for a component that fetches later. See `persistedIn`. */
export const usePersisted = <T, Args extends unknown[]>(
  read: Fetcher<T, Args>,
  ...args: NullableArgs<Args>
): T | undefined => useSyncExternalStore(subscribeToPersisted, () => persistedResult(read, args) as T | undefined);

/**
 * Fetches a record: `const { record, failed, refetch } = useRecord(readProfile, email)`. It starts once all arguments
 * are known, and fetches again when one changes.
 */
export function useRecord<T, Args extends unknown[]>(
  read: Fetcher<T, Args>,
  ...args: NullableArgs<Args>
): RecordResult<T> {
  const query = recordQueryOptions(useContext(SceneId), read, args);
  const persisted = usePersisted(read, ...args);
  return recordResultOf(useQuery(query, client), query.queryKey, query.enabled, persisted);
}
