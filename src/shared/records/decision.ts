import type { Stored } from './omitUndefined';
import type { WatchCallbacks } from './watch';

export type Decision = 'done' | 'declined';

const DECISION_MS = 2000;

/**
 * Reads the back end's decision from a record that requests something. `refused` is true or false once it has decided.
 * A company's own back end may not know that field; it changes `status` from "N" instead, to "X" if it has cancelled
 * the request.
 */
export function decisionIn({ refused, status = 'N' }: Stored): Decision | undefined {
  if (refused ?? status === 'X') return 'declined';
  return refused === false || status !== 'N' ? 'done' : undefined;
}

/**
 * Waits until the back end has accepted or declined a record. No decision within `limit` milliseconds counts as accepted,
 * and so does a record that was deleted or can't be watched. On a slow connection the limit may pass before the record
 * arrives: then its first version decides.
 */
export async function waitForDecision<T>(
  watch: (...telling: WatchCallbacks<T | null>) => () => void,
  read: (record: T) => Decision | undefined,
  limit = DECISION_MS,
): Promise<Decision> {
  let stop = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<void>((resolve) => (timer = setTimeout(resolve, limit)));
  const decision = new Promise<Decision>((resolve) => {
    const accept = () => resolve('done');
    const onRecord = (record: T | null) => {
      const found = record === null ? 'done' : read(record);
      if (found) resolve(found);
      else void late.then(accept);
    };
    stop = watch(onRecord, accept);
  });
  return decision.finally(() => {
    clearTimeout(timer);
    stop();
  });
}
