import { fullName } from '#/shared/people/names';
import { smallPictureOf } from '#/shared/people/person';
import { type Users, userIn } from '#/shared/people/users';
import type { Peer } from '#/shared/running/peers';
import type { Runner } from '#/shared/running/records';
import type { RunnerOption } from './records';

export type Section = 'CONNECTIONS' | 'ALL RUNNERS';

/** The heading of a section or, with `runner`, a row in it. */
export interface Row {
  section: Section;
  runner?: RunnerOption;
}

interface Known {
  users: Users;
  teams: Readonly<Record<string, string>>;
}

/** Returns the user's connections, then all runners. Leaves out users who have left the company. */
export function rowsOf(peers: readonly Peer[], runners: readonly Runner[], { users, teams }: Known): Row[] {
  const choice = (email: string): RunnerOption[] => {
    const user = userIn(users, email);
    if (!user) return [];
    return [{ email, name: fullName(user), team_name: teams[user.team ?? ''] ?? '', picture: smallPictureOf(user) }];
  };
  const rows = (section: Section, emails: readonly string[]): Row[] => [
    { section },
    ...emails.flatMap(choice).map((runner) => ({ section, runner })),
  ];
  return [
    ...rows(
      'CONNECTIONS',
      peers.filter(({ rel_type }) => rel_type === true).map(({ email }) => email),
    ),
    ...rows(
      'ALL RUNNERS',
      runners.map(({ email }) => email),
    ),
  ];
}

/** Filters runners by the start of their name or team. Both headings stay. */
export function filterRows(rows: readonly Row[], text: string): readonly Row[] {
  const searchText = text.toLowerCase();
  const begins = (words: string) => words.toLowerCase().startsWith(searchText);
  return searchText === ''
    ? rows
    : rows.filter(({ runner }) => !runner || begins(runner.name) || begins(runner.team_name));
}
