import { hashKey, QueryObserver } from '@tanstack/react-query';
import { client } from './client';
import { persistedResult, subscribeToPersisted } from './persistedIn';
import { type Fetcher, type NullableArgs, recordQueryOptions } from './query';
import { type RecordResult, recordResultOf } from './recordResult';

interface Query {
  options: ReturnType<typeof recordQueryOptions>;
  observer: QueryObserver;
  stop?: () => void;
}

/** The queries of a class component, which can't use hooks. It subscribes to those that the last render has used. */
export class SceneQueries {
  private readonly queries = new Map<string, Query>();
  private readonly used = new Set<string>();

  private unsubscribePersisted?: () => void;

  constructor(private readonly changed: () => void) {}

  read<T, Args extends unknown[]>(scene: string, read: Fetcher<T, Args>, args: NullableArgs<Args>): RecordResult<T> {
    const options = recordQueryOptions(scene, read, args);
    const hash = hashKey(options.queryKey);
    const one: Query = this.queries.get(hash) ?? { options, observer: new QueryObserver(client, options) };
    this.queries.set(hash, one);
    this.used.add(hash);
    return recordResultOf(
      one.observer.getCurrentResult(),
      options.queryKey,
      options.enabled,
      persistedResult(read, args),
    );
  }

  /** Call it after each commit: fetches what the last render has used, and unsubscribes from the rest. */
  settle(): void {
    this.unsubscribePersisted ??= subscribeToPersisted(this.changed);
    for (const [hash, one] of this.queries) {
      if (!this.used.has(hash)) this.drop(hash, one);
      else if (!one.stop) {
        one.observer.setOptions(one.options);
        one.stop = one.observer.subscribe(this.changed);
      }
    }
    this.used.clear();
  }

  end(): void {
    this.unsubscribePersisted?.();
    this.unsubscribePersisted = undefined;
    for (const [hash, one] of this.queries) this.drop(hash, one);
  }

  private drop(hash: string, { stop }: Query): void {
    stop?.();
    this.queries.delete(hash);
  }
}
