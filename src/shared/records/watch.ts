import { reports } from '#/app/reports';

export type OnError = (error: unknown) => void;

/** What follows a record ends its arguments with: who is told of it, and who of a failure. */
export type WatchCallbacks<T> = [tell: (record: T) => void, fail: OnError];

const warn: OnError = (error) => console.warn('The cloud cannot be followed', error);

/**
 * Calls a listener with what the cloud has sent. An error that odd data cause there would close the app on phones: it
 * counts as a failure to follow them.
 */
export const guardListener =
  <Given extends readonly unknown[]>(listener: (...given: Given) => void, fail: OnError) =>
  (...given: Given): void => {
    try {
      listener(...given);
    } catch (error) {
      reports.error(error);
      fail(error);
    }
  };

/** Follows something of the cloud once its code is here. The returned function ends it, also before it has begun. */
export function watchWhenLoaded<Loaded>(
  loading: Promise<Loaded>,
  follow: (loaded: Loaded, fail: OnError) => () => void,
  fail: OnError = warn,
): () => void {
  let ended = false;
  let stop: (() => void) | undefined;
  const failed: OnError = (error) => {
    if (!ended) fail(error);
  };
  loading
    .then((loaded) => {
      if (!ended) stop = follow(loaded, failed);
    })
    .catch(failed);
  return () => {
    ended = true;
    stop?.();
  };
}
