import { houseOf } from '#/shared/houses';
import { levelBadge } from '#/shared/houses/levelBadge';
import { numberOr } from '#/shared/records/numberOr';
import type { UserRecord } from '#/shared/records/userRecord';

/** Whoever can give gems leads people. */
export const isManager = ({ powerup }: UserRecord): boolean => Boolean(powerup?.onegem);

export const levelOf = ({ engagement }: UserRecord): number => numberOr(0, engagement?.past30days?.star);

/** The badge on somebody's picture: house, level, and whether they lead. */
export const getBadgeImage = (person: UserRecord): number =>
  levelBadge(person.house ?? '', levelOf(person), isManager(person));

/** On a person's own page a house that nobody knows has no badge. */
export const ownBadge = (person: UserRecord): number | undefined =>
  person.email && (!person.house || houseOf(person.house)) ? getBadgeImage(person) : undefined;
