import { currentUser } from '#/shared/user';
import { readFeed } from './records';

/** Older cards are not news any more. */
const FRESH = 10_000;

let ahead: { email: string; since: number; page: ReturnType<typeof readFeed> } | undefined;

/** The scene is about to open: its first cards set out together with its code. */
export function preloadCards(): void {
  const user = currentUser();
  if (!user) return;
  ahead = { email: user.email, since: Date.now(), page: readFeed(undefined, user.company, []) };
  ahead.page.catch(() => undefined);
}

/** Reads as `readFeed` does. The first cards may already be on their way; they are handed out once. */
export const readCards: typeof readFeed = (next, company, values) => {
  const read = () => readFeed(next, company, values);
  if (next || values.length > 0 || !ahead) return read();
  const { email, since, page } = ahead;
  ahead = undefined;
  return email === currentUser()?.email && Date.now() - since < FRESH ? page.catch(read) : read();
};
