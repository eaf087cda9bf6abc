import { houseOf } from '#/shared/houses';
import { levelBadge } from '#/shared/houses/levelBadge';
import { numberOr } from '#/shared/records/numberOr';
import type { UserRecord } from '#/shared/records/userRecord';

/** Only managers have the gem power-up. */
export const isManager = ({ powerup }: UserRecord): boolean => Boolean(powerup?.onegem);

export const levelOf = ({ engagement }: UserRecord): number => numberOr(0, engagement?.past30days?.star);

/** Returns the level badge for a person's house, level and role. */
export const getBadgeImage = (person: UserRecord): number =>
  levelBadge(person.house ?? '', levelOf(person), isManager(person));

/** Returns a person's level badge; undefined if their house is unknown. */
export const ownBadge = (person: UserRecord): number | undefined =>
  person.email && (!person.house || houseOf(person.house)) ? getBadgeImage(person) : undefined;
