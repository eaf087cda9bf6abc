import type { UserRow } from '#/app/models';
import { houseOf } from '#/shared/houses';
import { fullName } from '#/shared/people/names';
import { FIRST_AVATAR } from '#/shared/running/boosters';
import type { RankedRunner } from '#/shared/running/records';

export const NO_BOOSTERS = 'No active boosters';

/** As the records write it; empty without a house. */
export const houseColour = (house_id: string | null | undefined): string => houseOf(house_id)?.color ?? '';

/** A line with `pastself` carries the address of a member, but is none of theirs. */
export const findRunnerRow = (list: readonly RankedRunner[], email: string | undefined): RankedRunner | undefined =>
  list.find((row) => row.email === email && !row.pastself);

/** Members can stand in a list twice: as they run now, and as they ran a month ago. Ranks can be equal. */
export const rowKey = ({ email, pastself }: RankedRunner): string => (pastself ? `past ${email}` : email);

/** Somebody in a list, between the two next to them. */
export interface Position {
  own: RankedRunner;
  /** Where the cloud's list holds the own line, if it does. */
  key?: string;
  /** Nothing for whoever the back end has not ranked yet. */
  rank?: number;
  ahead?: RankedRunner;
  behind?: RankedRunner;
}

/** Today's list may end with a line that is not among those of the back end (`ranked`). */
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

/** Today's list, at whose end stands a user whose phone has not handed in a day yet, with the metres that it knows. */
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
