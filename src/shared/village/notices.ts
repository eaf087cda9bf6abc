/**
 * Decides which notices are shown over the village's buildings, from what the device has stored of the last visit
 * there.
 */

/**
 * Whether there is something newer than the user has seen. An older record that becomes the newest again, because a
 * later one was removed, is not new.
 */
const isLater = (newest: string | undefined, seen: string | undefined): boolean => (newest ?? '') > (seen ?? '');

/** For a user who was never in the gift shop, everything is new. */
export const hasNewRewards = (seen: string | undefined, newest: string | undefined): boolean =>
  seen === undefined || isLater(newest, seen);

interface University {
  session?: string;
  /** The newest sign-up for one of the user's own sessions. */
  signUp?: string;
}

export const hasNewSessions = (seen: University, newest: University): boolean =>
  isLater(newest.session, seen.session) || isLater(newest.signUp, seen.signUp);

export type HouseNotice = 'level' | 'activity';

interface HouseMarkers {
  /** The level that the village last showed. */
  shownLevel: number;
  /** The level that the user last saw in the house. Missing before the first visit there. */
  level?: number;
  activity?: string;
}

export function houseNotice(
  seen: HouseMarkers,
  newest: { level?: number; activity?: string },
): HouseNotice | undefined {
  const hasRisen = Boolean(seen.level && newest.level) && newest.level !== seen.level;
  if (seen.level && !hasRisen && isLater(newest.activity, seen.activity)) return 'activity';
  return hasRisen || (newest.level !== undefined && newest.level !== seen.shownLevel) ? 'level' : undefined;
}

interface Race {
  /** Rank of the user's house, from 1. */
  rank?: number;
  /** The user's date, "YYYY-MM-DD". */
  today: string;
}

/**
 * Whether there is news about the race: the rank of the user's house has changed, or it is the first day of a month.
 */
export const hasRaceNews = (seen: { rank?: number; month?: string }, { rank, today }: Race): boolean =>
  (rank !== undefined && rank !== (seen.rank ?? 0)) || (today.endsWith('-01') && today !== seen.month);

export type TownHallNotice = 'comment' | 'reply' | 'mention' | 'post';

interface TownHall {
  comment: boolean;
  reply: boolean;
  mention: boolean;
  post?: string;
}

/** Returns the town hall's notice. What concerns the user comes before new posts. */
export function townHallNotice(seen: TownHall, newestPost: string | undefined): TownHallNotice | undefined {
  const own = (['comment', 'reply', 'mention'] as const).find((kind) => seen[kind]);
  return own ?? (isLater(newestPost, seen.post) ? 'post' : undefined);
}

export type BattleNotice = 'mission' | 'entry';
