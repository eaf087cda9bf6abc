import { houseOf } from '#/shared/houses';
import { createdAt, oldestFirst, type WrittenAt, writtenAt } from '#/shared/time/writtenAt';
import type { Entry, Mission } from './records';
import { xpOf } from './scores';

export interface KnownEntry extends Entry {
  id: string;
}

/** An entry in a leaderboard. Its votes include the points that the mission gives each entry. */
export interface RankedEntry extends KnownEntry {
  rank: number;
  /** Its award, such as "First Submission". May be empty. */
  label: string;
}

const MOST_MEGA_VOTES = 'Most Mega-Votes';
const FIRST = 'First Submission';
const titleOf = (house: string) => houseOf(house)?.title ?? 'Corvus';

/** Returns the id of each house's best entry. */
const leadersOf = (ordered: readonly KnownEntry[]): Map<string, string> =>
  new Map(ordered.toReversed().map(({ id, house }) => [titleOf(house), id]));

/** Returns the id of the entry that was created first. */
const firstOf = (entries: readonly KnownEntry[], when: WrittenAt): string | undefined =>
  oldestFirst(entries, createdAt, when)[0]?.id;

/** Sorts a mission's entries by their votes, and gives each at most one label. */
export function rankEntries(
  entries: readonly KnownEntry[],
  mission: Pick<Mission, 'xp'>,
  when = writtenAt,
): RankedEntry[] {
  const ordered = entries.map((entry) => ({ ...entry, vote: xpOf(entry, mission) })).sort((a, b) => b.vote - a.vote);
  const most = Math.max(0, ...entries.map(({ megavote_count = 0 }) => megavote_count));
  const leaders = leadersOf(ordered);
  const first = firstOf(entries, when);
  const labelOf = ({ id, house, megavote_count }: KnownEntry): string => {
    if (most > 0 && megavote_count === most) return MOST_MEGA_VOTES;
    if (leaders.get(titleOf(house)) === id) return `House of ${titleOf(house)} MVP`;
    return id === first ? FIRST : '';
  };
  return ordered.map((entry, place) => ({ ...entry, rank: place + 1, label: labelOf(entry) }));
}

/** Whether a user may still judge an entry. */
export const mayJudge = (email: string, { create_user, usersvote = [] }: Entry): boolean =>
  create_user !== email && !usersvote.includes(email);
