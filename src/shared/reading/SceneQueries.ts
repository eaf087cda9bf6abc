import { hashKey, QueryObserver } from '@tanstack/react-query';
import { client } from './client';
import { persistedResult, subscribeToPersisted } from './persistedIn';
import { type Fetcher, type NullableArgs, recordQueryOptions } from './query';
import { type RecordResult, recordResultOf } from './recordResult';

interface Held {
  question: ReturnType<typeof recordQueryOptions>;
  observer: QueryObserver;
  stop?: () => void;
}

/** The records that a scene class asks for while it is drawn. It follows those of its latest drawing. */
export class SceneQueries {
  private readonly held = new Map<string, Held>();
  private readonly drawn = new Set<string>();

  private stopCopies?: () => void;

  constructor(private readonly changed: () => void) {}

  read<T, Args extends unknown[]>(scene: string, read: Fetcher<T, Args>, args: NullableArgs<Args>): RecordResult<T> {
    const question = recordQueryOptions(scene, read, args);
    const hash = hashKey(question.queryKey);
    const one: Held = this.held.get(hash) ?? { question, observer: new QueryObserver(client, question) };
    this.held.set(hash, one);
    this.drawn.add(hash);
    return recordResultOf(
      one.observer.getCurrentResult(),
      question.queryKey,
      question.enabled,
      persistedResult(read, args),
    );
  }

  /** The drawing stands on the screen: asks for what it shows, and for nothing else. */
  settle(): void {
    this.stopCopies ??= subscribeToPersisted(this.changed);
    for (const [hash, one] of this.held) {
      if (!this.drawn.has(hash)) this.drop(hash, one);
      else if (!one.stop) {
        one.observer.setOptions(one.question);
        one.stop = one.observer.subscribe(this.changed);
      }
    }
    this.drawn.clear();
  }

  end(): void {
    this.stopCopies?.();
    this.stopCopies = undefined;
    for (const [hash, one] of this.held) this.drop(hash, one);
  }

  private drop(hash: string, { stop }: Held): void {
    stop?.();
    this.held.delete(hash);
  }
}
