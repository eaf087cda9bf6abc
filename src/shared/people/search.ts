import type { Person } from './person';

/** Options of a search. */
export interface Search<P> {
  /** Minimum length of the search text. Default: 2 */
  letters?: number;
  /** What a shorter text finds. Default: 'nobody' */
  few?: 'nobody' | 'everybody';
  /** Matches only the start of a name. By default the name can contain the text anywhere. */
  begins?: boolean;
  /** Returns another text to search, such as the name of the team. */
  alsoIn?: (person: P) => string | undefined;
}

/** Normalizes a text. It removes accents, because they have several encodings, and many users leave them out. */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replaceAll(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replaceAll(/[^\S\n]+/g, ' ');

/** Separates the texts of a person, and marks their start. */
const START = '\n';

/**
 * Indexes people once, and returns a function that searches them. It finds a person by first, last and full name, and
 * keeps the order.
 */
export function searchAmong<P extends Person>(
  people: readonly P[] = [],
  { letters = 2, few = 'nobody', begins = false, alsoIn }: Search<P> = {},
): (text: string) => readonly P[] {
  const index = people.map((person) => {
    const { title, lastname = '', name = '' } = person;
    const texts = START + title + START + lastname + START + (name === title ? '' : name);
    return plain(alsoIn ? texts + START + (alsoIn(person) ?? '') : texts);
  });
  return (text) => {
    const wanted = plain(text).trim();
    if (wanted.length < letters) return few === 'everybody' ? people : [];
    const sought = begins ? START + wanted : wanted;
    return people.filter((_, at) => index[at]?.includes(sought));
  };
}
