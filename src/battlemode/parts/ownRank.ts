import type { UserRow } from '#/app/models';
import type { RankedEntry } from '#/shared/battle/ranking';
import { fullName } from '#/shared/people/names';

/** The user's rank among the entries of a mission. */
export interface OwnRank {
  rank: number | '-';
  name: string;
  house: string;
  /** Missing until the user has sent an entry. */
  entry?: RankedEntry;
}

export function ownRankIn(entries: readonly RankedEntry[], user: UserRow): OwnRank {
  const entry = entries.find(({ create_user }) => create_user === user.email);
  return {
    rank: entry?.rank ?? '-',
    name: entry?.create_name ?? fullName(user),
    house: entry?.house ?? user.house_id ?? '',
    entry,
  };
}
