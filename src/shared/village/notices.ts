/** What the bubbles over the village's buildings tell, by the marker that the phone keeps of the last visit there. */

/** Times are texts that sort as they follow each other: only a later one is news, not one that came back to light. */
const isLater = (newest: string | undefined, seen: string | undefined): boolean => (newest ?? '') > (seen ?? '');

/** Whoever was never in the gift shop has all of it before them. */
export const hasNewRewards = (seen: string | undefined, newest: string | undefined): boolean =>
  seen === undefined || isLater(newest, seen);

interface University {
  session?: string;
  /** On the user's own sessions. */
  signUp?: string;
}

export const hasNewSessions = (seen: University, newest: University): boolean =>
  isLater(newest.session, seen.session) || isLater(newest.signUp, seen.signUp);

export type HouseNotice = 'level' | 'activity';

interface HouseMarkers {
  /** As the village last showed it. */
  shownLevel: number;
  /** As the user last saw it in the house; nothing before the first visit there. */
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
  /** Of the user's house, from 1. */
  rank?: number;
  /** YYYY-MM-DD of the user. */
  today: string;
}

/** The race is news when the user's house has changed its place, and on the first day of a month. */
export const hasRaceNews = (seen: { rank?: number; month?: string }, { rank, today }: Race): boolean =>
  (rank !== undefined && rank !== (seen.rank ?? 0)) || (today.endsWith('-01') && today !== seen.month);

export type TownHallNotice = 'comment' | 'reply' | 'mention' | 'post';

interface TownHall {
  comment: boolean;
  reply: boolean;
  mention: boolean;
  post?: string;
}

/** What concerns the user goes before what concerns everybody. */
export function townHallNotice(seen: TownHall, newestPost: string | undefined): TownHallNotice | undefined {
  const own = (['comment', 'reply', 'mention'] as const).find((kind) => seen[kind]);
  return own ?? (isLater(newestPost, seen.post) ? 'post' : undefined);
}

export type BattleNotice = 'mission' | 'entry';
