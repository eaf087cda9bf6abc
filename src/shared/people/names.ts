import { alphabetically, byCharacter } from '#/app/sorting';
import { initialOf } from '#/shared/language/names';
import { textOr } from '#/shared/records/textOr';

const wordsOf = (name: string) => textOr('', name).trim().split(/\s+/);
const withInitial = (words: readonly string[], last: string | undefined) =>
  [...words, initialOf(last)].filter(Boolean).join(' ');

interface Named {
  firstname?: string | null;
  lastname?: string | null;
}

/** For lists that people read through: "bob" stands before "Zed". */
export const byFirstName = (one: Named, other: Named): number =>
  alphabetically(one.firstname ?? '', other.firstname ?? '');

/** The same where capitals come before small letters: "Zed" stands before "bob". */
export const capitalsFirst = (one: Named, other: Named): number =>
  byCharacter(one.firstname ?? '', other.firstname ?? '');

export const fullName = ({ firstname, lastname }: Named): string => [firstname, lastname].filter(Boolean).join(' ');

/** The same for records that older phones read. They take the last name from behind the blank, and fail without one. */
export const recordName = ({ firstname, lastname }: Named): string => `${firstname ?? ''} ${lastname ?? ''}`;

/** First name and initial, made from a full name: "Nina van der Carter" is "Nina C". A single word stays whole. */
export function shortName(name: string): string {
  const [first = '', ...others] = wordsOf(name);
  return withInitial([first], others.at(-1));
}

/** A name with nothing but the initial of its last word: "Anna Maria Smith" is "Anna Maria S". */
export function getFormatName(name: string): string {
  const words = wordsOf(name);
  return words.length > 1 ? withInitial(words.slice(0, -1), words.at(-1)) : (words[0] ?? '');
}
