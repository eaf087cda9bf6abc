import { mayJudge } from '#/shared/battle/ranking';
import type { Entry, Mission } from '#/shared/battle/records';
import { createdAt, writtenAt } from '#/shared/time/writtenAt';

interface Counts {
  /** Number of entries that the user may still judge. */
  vote: number;
  /** Number of other users' entries since the user last opened the votes. */
  badge: number;
}

export function countsFor(email: string, entries: readonly Entry[], { users = [] }: Pick<Mission, 'users'>): Counts {
  // There may be several visits of the same user from different devices.
  const visits = users.filter((user) => user.email === email);
  const seen = Math.max(0, ...visits.map(({ updatetime, timezone }) => writtenAt(updatetime, email, timezone)));
  return {
    vote: entries.filter((entry) => mayJudge(email, entry)).length,
    badge: entries.filter((entry) => entry.create_user !== email && createdAt(entry, writtenAt) > seen).length,
  };
}
