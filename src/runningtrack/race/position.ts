import type { UserRow } from '#/app/models';
import { houseOf } from '#/shared/houses';
import { fullName } from '#/shared/people/names';
import { FIRST_AVATAR } from '#/shared/running/boosters';
import type { RankedRunner } from '#/shared/running/records';

export const NO_BOOSTERS = 'No active boosters';

/** Returns the colour of a house as records store it. Empty without a house. */
export const houseColour = (house_id: string | null | undefined): string => houseOf(house_id)?.color ?? '';

/** Finds the user's row. Skips that of their past self, which has the same e-mail address. */
export const findRunnerRow = (list: readonly RankedRunner[], email: string | undefined): RankedRunner | undefined =>
  list.find((row) => row.email === email && !row.pastself);

/**
 * Unique key of a row. Users can be in a list twice: with this month's distance, and as their past self. Ranks can be
 * equal.
 */
export const rowKey = ({ email, pastself }: RankedRunner): string => (pastself ? `past ${email}` : email);

/** A runner's row in a list, and the rows next to it. */
export interface Position {
  own: RankedRunner;
  /** Key of the row in the Realtime Database, if it is there. */
  key?: string;
  /** Undefined until the back end has ranked the runner. */
  rank?: number;
  ahead?: RankedRunner;
  behind?: RankedRunner;
}

/**
 * Finds the runner's position. Today's list may end with a row that the back end has not ranked: it is missing in
 * `ranked`.
 */
export function positionIn(
  list: readonly RankedRunner[],
  email: string | undefined,
  ranked = list,
): Position | undefined {
  const own = findRunnerRow(list, email);
  if (!own) return undefined;
  const at = ranked.indexOf(own);
  return at < 0 ? { own } : { own, rank: own.rank, ahead: ranked[at - 1], behind: ranked[at + 1] };
}

/**
 * Appends the user to today's list, with the distance that the device knows, if the back end has not added them yet.
 */
export function withUser(
  list: readonly RankedRunner[],
  user: UserRow | undefined,
  distance: number,
): readonly RankedRunner[] {
  if (!user || findRunnerRow(list, user.email)) return list;
  const row: RankedRunner = {
    email: user.email,
    name: fullName(user),
    distance,
    rank: list.length + 1,
    avatar_id: user.avatar_id || FIRST_AVATAR,
    booster_desc: NO_BOOSTERS,
    color: houseColour(user.house_id) || '#efefef',
    profilepic: user.profilepic ?? '',
  };
  return [...list, row];
}
