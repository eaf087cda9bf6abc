import type { UserRow } from '#/app/models';
import { byFirstName } from '#/shared/people/names';
import { smallPictureOf } from '#/shared/people/person';
import { useRecord } from '#/shared/reading';
import type { KnownUser } from '#/shared/records/userRecord';
import { useUser } from '#/shared/user';
import { readReports } from './records';

/** A sender by whom the inbox can be filtered. */
export interface Sender {
  /** -1 stands for everyone. */
  email: string | -1;
  firstname: string;
  lastname?: string;
  image: string;
  /** Selected. */
  check?: boolean;
}

const senderOf = (person: KnownUser | UserRow): Sender => ({
  email: person.email,
  firstname: person.firstname ?? '',
  lastname: person.lastname,
  image: smallPictureOf(person),
});

/**
 * Returns everyone ("ALL"), the user and the reports. "ALL" needs at least two reports; without reports the user's row
 * stands for it.
 */
export function sendersOf(user: UserRow, reports: readonly KnownUser[]): Sender[] {
  const people = [senderOf(user), ...reports.map(senderOf).sort(byFirstName)];
  if (reports.length === 0) return people.map((person) => ({ ...person, check: true }));
  return reports.length < 2 ? people : [{ email: -1, firstname: 'ALL', image: '', check: true }, ...people];
}

/** The senders by whom the inbox can be filtered; undefined until they have loaded. */
export function useSenders(): Sender[] | undefined {
  const user = useUser();
  const { record: reports } = useRecord(readReports, user?.email);
  return user && reports && sendersOf(user, reports);
}
