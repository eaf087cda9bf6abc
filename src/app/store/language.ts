import { useSyncExternalStore } from 'react';
import { store } from '.';
import { setPageLanguage } from './pageLanguage';

const listeners = new Set<() => void>();
const read = () => store.getState().main.language;

let current = read();
setPageLanguage(current);
store.subscribe(() => {
  if (current === read()) return;
  current = read();
  setPageLanguage(current);
  for (const listener of listeners) listener();
});

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Returns the user's language. Subscribes only to the language, because a screen has hundreds of texts that would
 * otherwise check every change of the store.
 */
export const useLanguage = (): string => useSyncExternalStore(subscribe, read);
