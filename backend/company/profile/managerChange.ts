import type { Cloud, Fields } from '../feature';
import { mailUser } from '../mailUser';
import { fullName, userOf, userPath } from '../records';
import type { Language } from '../roster';
import { teamMails } from './teamMails';

/** User records. `to` is null if a manager leaves who had nobody above. */
export interface ManagerChange {
  person: Fields;
  from: Fields | null;
  to: Fields | null;
}

/** Returns the change as a sentence. */
export const describe = ({ person, from, to }: ManagerChange, language: Language): string =>
  teamMails[language].change(fullName(person), fullName(to ?? {}), fullName(from ?? {}));

export function announce(cloud: Cloud, change: ManagerChange, readers: Fields[]): void {
  for (const reader of readers)
    mailUser(cloud, reader, (language) => teamMails[language].changed(describe(change, language)));
}

/** Gives a user another manager, and tells the user and both managers. */
export function changeManager(cloud: Cloud, change: ManagerChange): void {
  const { person, from, to } = change;
  cloud.set(`${userPath(person.email)}/boss`, to?.email ?? null);
  announce(
    cloud,
    change,
    [person, from, to].flatMap((one) => userOf(cloud, one?.email) ?? []),
  );
}
