import { isLeftTo } from '#/shared/battle/ranking';
import type { Entry, Mission } from '#/shared/battle/records';

interface Counts {
  /** Entries that somebody may still judge. */
  vote: number;
  /** Those of others that have come since they last did. */
  badge: number;
}

export function countsFor(email: string, entries: readonly Entry[], { users = [] }: Pick<Mission, 'users'>): Counts {
  const visit = users.find((user) => user.email === email)?.updatetime ?? '';
  return {
    vote: entries.filter((entry) => isLeftTo(email, entry)).length,
    badge: entries.filter(({ create_user, create_date }) => create_user !== email && create_date > visit).length,
  };
}
