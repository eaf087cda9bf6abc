type Note = (error: unknown) => void;
type Listener = (error: unknown, promise: Promise<unknown>) => void;

const EVENT = 'unhandledRejection';

/** By what the promises of each running app are made of. */
const apps = new Map<PromiseConstructor, Note>();
let others: Listener[] = [];

const hear: Listener = (error, promise) => {
  const app = [...apps].find(([made]) => promise instanceof made);
  if (app) app[1](error);
  else if (others.length) for (const listener of others) listener(error, promise);
  else throw error;
};

/** A promise that nobody waits for closes no app: it is only noted. All others are dealt with as ever. */
export function noteRejections(made: PromiseConstructor, note: Note): () => void {
  if (!apps.size) {
    others = process.listeners(EVENT);
    process.removeAllListeners(EVENT);
    process.on(EVENT, hear);
  }
  apps.set(made, note);
  return () => {
    if (!apps.delete(made) || apps.size) return;
    process.off(EVENT, hear);
    for (const listener of others) process.on(EVENT, listener);
  };
}
