import { type Colleague, readPeople } from '#/shared/people';
import { byFirstName } from '#/shared/people/names';
import { smallPictureOf } from '#/shared/people/person';
import { kept, remembered, useRecord } from '#/shared/reading';
import type { KnownUser } from '#/shared/records/userRecord';
import { currentUser, useUser } from '#/shared/user';
import { readReports } from '../team/records';
import type { PersonFilter } from './filter';
import { findColleagues } from './records';

/** Somebody in the row of people over the inbox. */
export interface Listed {
  email: string;
  firstname?: string;
  lastname?: string;
  image: string;
  filter: PersonFilter['filter'];
}

interface Shown {
  email: string;
  firstname?: string | null;
  lastname?: string | null;
  profilepic?: string | null;
  profilepic_small?: string | null;
}

const listed = (person: Shown, filter: Listed['filter'] = ''): Listed => ({
  email: person.email,
  firstname: person.firstname ?? '',
  lastname: person.lastname ?? '',
  image: smallPictureOf(person),
  filter,
});

/** The team, the user, then colleagues who gave feedback or were asked how they are; each once. */
export function rowOf(
  user: Shown,
  reports: readonly KnownUser[],
  { givers, recipients }: Awaited<ReturnType<typeof findColleagues>>,
  company: readonly Colleague[],
): Listed[] {
  const team = [...reports.map((report) => listed(report as Shown)).sort(byFirstName), listed(user)];
  const known = new Set(team.map(({ email }) => email));
  const others = [
    ...givers.map((email) => ({ email, filter: 'peerfeedback' as const })),
    ...recipients.map((email) => ({ email, filter: 'checkinfeedback' as const })),
  ].flatMap(({ email, filter }) => {
    const person = known.has(email) ? undefined : company.find((one) => one.email === email);
    known.add(email);
    return person ? [listed({ ...person, profilepic_small: person.image }, filter)] : [];
  });
  return [...team, ...others.sort(byFirstName)];
}

const readOwnRow = async (email: string, company: string): Promise<Listed[]> => {
  const none = { givers: [], recipients: [] };
  const [reports, colleagues, people] = await Promise.all([
    readReports(email),
    findColleagues(email).catch(() => none),
    readPeople(company),
  ]);
  return rowOf(currentUser() ?? { email }, reports, colleagues, people);
};

const readRow = kept(60, remembered('directReports', readOwnRow));

const nobody: readonly Listed[] = [];

export function usePeopleRow(): readonly Listed[] {
  const user = useUser();
  return useRecord(readRow, user?.email, user?.company).record ?? nobody;
}
