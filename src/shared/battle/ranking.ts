import { houseOf } from '#/shared/houses';
import { createdAt, oldestFirst, type WrittenAt, writtenAt } from '#/shared/time/writtenAt';
import type { Entry, Mission } from './records';
import { xpOf } from './scores';

export interface KnownEntry extends Entry {
  id: string;
}

/** An entry as leaderboards show it: its votes are raised by what the mission gives each entry. */
export interface RankedEntry extends KnownEntry {
  rank: number;
  /** What it stands out by, or nothing. */
  label: string;
}

const MOST_MEGA_VOTES = 'Most Mega-Votes';
const FIRST = 'First Submission';
const titleOf = (house: string) => houseOf(house)?.title ?? 'Corvus';

/** The entries that lead their houses. */
const leadersOf = (ordered: readonly KnownEntry[]): Map<string, string> =>
  new Map(ordered.toReversed().map(({ id, house }) => [titleOf(house), id]));

/** The first of the entries that were sent in first. */
const firstOf = (entries: readonly KnownEntry[], when: WrittenAt): string | undefined =>
  oldestFirst(entries, createdAt, when)[0]?.id;

/** Orders the entries of a mission, as they were read, and tells what each stands out by. An entry has one label. */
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

/** Whether somebody may still judge an entry. */
export const mayJudge = (email: string, { create_user, usersvote = [] }: Entry): boolean =>
  create_user !== email && !usersvote.includes(email);
