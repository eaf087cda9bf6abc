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

/** Sorts alphabetically: "bob" before "Zed". */
export const byFirstName = (one: Named, other: Named): number =>
  alphabetically(one.firstname ?? '', other.firstname ?? '');

/** Sorts by character code: "Zed" before "bob". */
export const capitalsFirst = (one: Named, other: Named): number =>
  byCharacter(one.firstname ?? '', other.firstname ?? '');

export const fullName = ({ firstname, lastname }: Named): string => [firstname, lastname].filter(Boolean).join(' ');

/** The full name for records that older app versions read. They split it at the space, and fail without one. */
export const recordName = ({ firstname, lastname }: Named): string => `${firstname ?? ''} ${lastname ?? ''}`;

/** First name and last initial of a full name: "Nina van der Carter" becomes "Nina C". A single word stays whole. */
export function shortName(name: string): string {
  const [first = '', ...others] = wordsOf(name);
  return withInitial([first], others.at(-1));
}

/** Shortens the last word of a name to its initial: "Anna Maria Smith" becomes "Anna Maria S". */
export function getFormatName(name: string): string {
  const words = wordsOf(name);
  return words.length > 1 ? withInitial(words.slice(0, -1), words.at(-1)) : (words[0] ?? '');
}
