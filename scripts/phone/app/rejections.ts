type Log = (error: unknown) => void;
type Listener = (error: unknown, promise: Promise<unknown>) => void;

const EVENT = 'unhandledRejection';

/** By what the promises of each running app are made of. */
const loggers = new Map<PromiseConstructor, Log>();
let otherListeners: Listener[] = [];

const onRejection: Listener = (error, promise) => {
  const app = [...loggers].find(([AppPromise]) => promise instanceof AppPromise);
  if (app) app[1](error);
  else if (otherListeners.length) for (const listener of otherListeners) listener(error, promise);
  else throw error;
};

/** A promise that nobody waits for closes no app: it is only noted. All others are dealt with as ever. */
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
