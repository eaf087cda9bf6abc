import { useSyncExternalStore } from 'react';
import { store } from '.';
import { setPageLanguage } from './pageLanguage';

const followers = new Set<() => void>();
const read = () => store.getState().main.language;

let known = read();
setPageLanguage(known);
store.subscribe(() => {
  if (known === read()) return;
  known = read();
  setPageLanguage(known);
  for (const follower of followers) follower();
});

function follow(follower: () => void): () => void {
  followers.add(follower);
  return () => followers.delete(follower);
}

/** The user's language. A screen has hundreds of texts: they need not look up at every change of the store. */
export const useLanguage = (): string => useSyncExternalStore(follow, read);
