import type { Person } from './person';

/** What a screen says about its search. */
export interface Search<P> {
  /** How many letters make a search: 2 without other word. */
  letters?: number;
  /** Whom fewer letters find: nobody without other word. */
  few?: 'nobody' | 'everybody';
  /** Whether a name begins with the text; without other word it contains it. */
  begins?: boolean;
  /** What else can be searched, such as the name of the team. */
  alsoIn?: (person: P) => string | undefined;
}

/** Accents may be a part of their letter or signs of their own, and many leave them out. */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replaceAll(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replaceAll(/[^\S\n]+/g, ' ');

/** Stands before each text of a person, so that one look finds a text or its beginning. */
const START = '\n';

/**
 * Prepares the search among these people, once for all letters that are typed.
 * However a name is written, it is found by its first, last and full name. The order stays.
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
