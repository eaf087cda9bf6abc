import type { Stored } from '#/shared/records/database';

/** Somebody to thank or to ask. */
export interface Colleague {
  email: string;
  title: string;
  /** Address of the picture, empty without one. */
  image: string;
}

export const colleagueOf = ({ email, firstname, lastname, profilepic_crop, profilepic }: Stored): Colleague => ({
  email,
  title: [firstname, lastname].filter(Boolean).join(' '),
  image: profilepic_crop ?? profilepic ?? '',
});

const plain = (text: string) => text.trim().toLowerCase();

/** Whose full name contains what was typed. One letter finds nobody. */
export const findFilm = <T extends { title: string }>(people: readonly T[], query: string): T[] =>
  query.length < 2 ? [] : people.filter(({ title }) => plain(title).includes(plain(query)));
