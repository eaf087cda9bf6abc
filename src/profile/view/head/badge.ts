import { houseOf, levelBadge } from '#/shared/houses';
import type { Stored } from '#/shared/records/database';
import { numberOr } from '#/shared/records/numberOr';

/** Whoever can give gems leads people. */
export const isManager = ({ powerup }: Stored): boolean => Boolean(powerup?.onegem);

export const levelOf = ({ engagement }: Stored): number => numberOr(0, engagement?.past30days?.star);

/** The badge on somebody's picture: house, level, and whether they lead. */
export const getBadgeImage = (person: Stored): number =>
  levelBadge(person.house ?? '', levelOf(person), isManager(person));

/** On a person's own page a house that nobody knows has no badge. */
export const ownBadge = (person: Stored): number | undefined =>
  person.email && (!person.house || houseOf(person.house)) ? getBadgeImage(person) : undefined;
