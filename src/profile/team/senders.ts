import type { UserRow } from '#/app/models';
import { byFirstName } from '#/shared/people/names';
import { smallPictureOf } from '#/shared/people/person';
import { useRecord } from '#/shared/reading';
import type { KnownUser } from '#/shared/records/userRecord';
import { useUser } from '#/shared/user';
import { readReports } from './records';

/** Whose messages the inbox can show. */
export interface Sender {
  /** -1 stands for everybody. */
  email: string | -1;
  firstname: string;
  lastname?: string;
  image: string;
  /** The one that is chosen. */
  check?: boolean;
}

const senderOf = (person: KnownUser | UserRow): Sender => ({
  email: person.email,
  firstname: person.firstname ?? '',
  lastname: person.lastname,
  image: smallPictureOf(person),
});

/** Everybody, the user, the reports. "Everybody" needs two reports; the only row of a list stands for it too. */
export function sendersOf(user: UserRow, reports: readonly KnownUser[]): Sender[] {
  const people = [senderOf(user), ...reports.map(senderOf).sort(byFirstName)];
  if (reports.length === 0) return people.map((person) => ({ ...person, check: true }));
  return reports.length < 2 ? people : [{ email: -1, firstname: 'ALL', image: '', check: true }, ...people];
}

/** The senders among whom the filter of the inbox lets choose, once they are known. */
export function useSenders(): Sender[] | undefined {
  const user = useUser();
  const { record: reports } = useRecord(readReports, user?.email);
  return user && reports && sendersOf(user, reports);
}
