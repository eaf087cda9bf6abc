import { mayJudge } from '#/shared/battle/ranking';
import type { Entry, Mission } from '#/shared/battle/records';
import { createdAt, writtenAt } from '#/shared/time/writtenAt';

interface Counts {
  /** Entries that somebody may still judge. */
  vote: number;
  /** Those of others that have come since they last did. */
  badge: number;
}

export function countsFor(email: string, entries: readonly Entry[], { users = [] }: Pick<Mission, 'users'>): Counts {
  // One that another phone has noted may still stand beside the last.
  const visits = users.filter((user) => user.email === email);
  const seen = Math.max(0, ...visits.map(({ updatetime, timezone }) => writtenAt(updatetime, email, timezone)));
  return {
    vote: entries.filter((entry) => mayJudge(email, entry)).length,
    badge: entries.filter((entry) => entry.create_user !== email && createdAt(entry, writtenAt) > seen).length,
  };
}
