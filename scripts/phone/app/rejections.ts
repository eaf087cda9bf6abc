type Log = (error: unknown) => void;
type Listener = (error: unknown, promise: Promise<unknown>) => void;

const EVENT = 'unhandledRejection';

/**
 * Loggers of the running apps. The `vm` context of each app has its own `Promise`, which tells whose rejection it is.
 */
const loggers = new Map<PromiseConstructor, Log>();
let otherListeners: Listener[] = [];

const onRejection: Listener = (error, promise) => {
  const app = [...loggers].find(([AppPromise]) => promise instanceof AppPromise);
  if (app) app[1](error);
  else if (otherListeners.length) for (const listener of otherListeners) listener(error, promise);
  else throw error;
};

/**
 * Logs unhandled rejections of the app: they don't crash it on a phone either. All others go to the previous listeners.
 */
export function logRejections(AppPromise: PromiseConstructor, log: Log): () => void {
  if (!loggers.size) {
    otherListeners = process.listeners(EVENT);
    process.removeAllListeners(EVENT);
    process.on(EVENT, onRejection);
  }
  loggers.set(AppPromise, log);
  return () => {
    if (!loggers.delete(AppPromise) || loggers.size) return;
    process.off(EVENT, onRejection);
    for (const listener of otherListeners) process.on(EVENT, listener);
  };
}
