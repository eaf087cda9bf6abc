import { reports } from '#/app/reports';

export type OnError = (error: unknown) => void;

/** The last two arguments of every watcher: one callback for data, one for errors. */
export type WatchCallbacks<T> = [onData: (record: T) => void, onError: OnError];

const warn: OnError = (error) => console.warn('A listener failed', error);

/**
 * Wraps a listener for the SDK. If the listener throws because of unexpected data, phones would close the app: the
 * error is reported and passed to `onError` instead.
 */
export const guardListener =
  <Args extends readonly unknown[]>(listener: (...args: Args) => void, onError: OnError) =>
  (...args: Args): void => {
    try {
      listener(...args);
    } catch (error) {
      reports.error(error);
      onError(error);
    }
  };

/** Starts a watcher once the SDK is loaded. Returns an unsubscribe function, which also works before that. */
export function watchWhenLoaded<Loaded>(
  loading: Promise<Loaded>,
  watch: (loaded: Loaded, onError: OnError) => () => void,
  onError: OnError = warn,
): () => void {
  let isStopped = false;
  let stop: (() => void) | undefined;
  const handleError: OnError = (error) => {
    if (!isStopped) onError(error);
  };
  loading
    .then((loaded) => {
      if (!isStopped) stop = watch(loaded, handleError);
    })
    .catch(handleError);
  return () => {
    isStopped = true;
    stop?.();
  };
}
