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

const plain = (text: string) => text.toLowerCase().replaceAll(/\s+/g, ' ');

/** Stands before each text of a person, so that one look finds a text or its beginning. */
const START = '\n';

/**
 * Prepares the search among these people, once for all letters that are typed.
 * However a name is written, it is found by its first, last and full name. The order stays.
 */
export function searchAmong<P extends Person>(
  people: readonly P[],
  { letters = 2, few = 'nobody', begins = false, alsoIn }: Search<P> = {},
): (text: string) => readonly P[] {
  let index: string[] | undefined;
  const textsOf = (person: P) =>
    [person.title, person.lastname, person.name, alsoIn?.(person)].map((text) => START + plain(text ?? '')).join('');
  return (text) => {
    const wanted = plain(text).trim();
    if (wanted.length < letters) return few === 'everybody' ? people : [];
    const known = (index ??= people.map(textsOf));
    const sought = begins ? START + wanted : wanted;
    return people.filter((_, at) => known[at]?.includes(sought));
  };
}
