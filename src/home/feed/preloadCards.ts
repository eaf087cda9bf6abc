import { currentUser } from '#/shared/user';
import { readFeed } from './records';

/** Milliseconds for which preloaded cards can be used. */
const MAX_AGE_MS = 10_000;

let preloaded: { email: string; startedAt: number; page: ReturnType<typeof readFeed> } | undefined;

/** Fetches the first cards while the code of the home scene is still loading. */
export function preloadCards(): void {
  const user = currentUser();
  if (!user) return;
  preloaded = { email: user.email, startedAt: Date.now(), page: readFeed(undefined, user.company, []) };
  preloaded.page.catch(() => undefined);
}

/** Like `readFeed`, but the first call uses the preloaded cards, if there are any. */
export const readCards: typeof readFeed = (next, company, values) => {
  const read = () => readFeed(next, company, values);
  if (next || values.length > 0 || !preloaded) return read();
  const { email, startedAt, page } = preloaded;
  preloaded = undefined;
  return email === currentUser()?.email && Date.now() - startedAt < MAX_AGE_MS ? page.catch(read) : read();
};
