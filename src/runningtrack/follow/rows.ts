import { fullName } from '#/shared/people/names';
import { smallPictureOf } from '#/shared/people/person';
import { type Users, userIn } from '#/shared/people/users';
import type { Peer } from '#/shared/running/peers';
import type { Runner } from '#/shared/running/records';
import type { RunnerOption } from './records';

export type Section = 'CONNECTIONS' | 'ALL RUNNERS';

/** The head of a section, or without a section somebody in it. */
export interface Row {
  section: Section;
  runner?: RunnerOption;
}

interface Known {
  users: Users;
  teams: Readonly<Record<string, string>>;
}

/** People whom the user works with, then everybody who runs. Whoever has left the company is in neither. */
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

/** Both heads, and whose name or team begins with a text. */
export function filterRows(rows: readonly Row[], text: string): readonly Row[] {
  const wanted = text.toLowerCase();
  const begins = (words: string) => words.toLowerCase().startsWith(wanted);
  return wanted === '' ? rows : rows.filter(({ runner }) => !runner || begins(runner.name) || begins(runner.team_name));
}
