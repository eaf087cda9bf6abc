import { useMemo } from 'react';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import type { Person } from './person';
import { plain } from './search';
import { readTeamNames } from './teams';

const nameOf = ({ title }: Person) => plain(title).trim();

/** Returns the people of each name that occurs more than once. */
function duplicateNames(people: readonly Person[]): ReadonlyMap<string, readonly Person[]> {
  const byName = new Map<string, Person[]>();
  for (const person of people) {
    const name = nameOf(person);
    const others = byName.get(name);
    if (others) others.push(person);
    else byName.set(name, [person]);
  }
  for (const [name, { length }] of byName) if (length === 1) byName.delete(name);
  return byName;
}

const nobody: readonly Person[] = [];

/**
 * For lists in which the user chooses a person. Returns a function that adds the team to the note of people whose name
 * others have too, or their e-mail address if the team doesn't tell them apart. A note that contains it stays as it is.
 */
export function useDisambiguation(people: readonly Person[] = nobody) {
  const duplicates = useMemo(() => duplicateNames(people), [people]);
  const company = useUser()?.company;
  const { record: teams } = useRecord(readTeamNames, duplicates.size > 0 ? company : undefined);
  const teamOf = ({ team }: Person) => teams?.[team ?? ''];

  return (person: Person, note?: string): string | undefined => {
    const sameName = duplicates.get(nameOf(person));
    if (!sameName) return note;
    const team = teamOf(person);
    const isOnlyOne = team && sameName.filter((one) => teamOf(one) === team).length === 1;
    // Some users sign in with their mobile number, which colleagues must not see.
    const address = person.email.includes('@') ? person.email : undefined;
    const detail = isOnlyOne ? team : address;
    return detail && note?.includes(detail) ? note : [detail, note].filter(Boolean).join(' · ');
  };
}
