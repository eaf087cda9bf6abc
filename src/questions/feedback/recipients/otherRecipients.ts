import { initialOf } from '#/shared/language';
import { managementChain } from '#/shared/people/managementChain';
import type { Person } from './managerChain';

type Role = 'Line Manager' | 'Top-most' | 'HR';

/** Somebody the user may write to in place of the manager. */
export interface Recipient {
  email: string;
  title: string;
  image: string;
  /** Role and team, as the list shows them. */
  note: string;
}

interface Source {
  /** E-mail of the user's own manager; empty for somebody at the top. */
  boss: string | null | undefined;
  readUser(email: string): Promise<Person | null>;
}

/** Everybody above the direct manager, the top-most person first. */
const getLineManagement = async ({ boss, readUser }: Source): Promise<Person[]> =>
  (await managementChain({ boss }, readUser)).slice(1).reverse();

export interface Directory {
  hr: readonly Person[];
  /** Names of the company's teams by their id. */
  teams: Readonly<Record<string, string>>;
}

function recipientOf(person: Person, role: Role, image: string | undefined, { teams }: Directory): Recipient {
  const team = person.team && teams[person.team];
  return {
    email: person.email,
    title: `${person.firstname} ${initialOf(person.lastname).toUpperCase()}`,
    image: image ?? '',
    note: team ? `${role} — ${team}` : '',
  };
}

/** The management line above the direct manager, then the company's HR people; never the user. */
export async function recipientsFor(user: string, source: Source, directory: Directory): Promise<Recipient[]> {
  const line = await getLineManagement(source);
  const inLine = new Set(line.map(({ email }) => email));
  return [
    ...line.map((person, index) =>
      recipientOf(person, index === 0 ? 'Top-most' : 'Line Manager', person.profilepic_crop, directory),
    ),
    ...directory.hr
      .filter(({ email }) => !inLine.has(email))
      .map((person) => recipientOf(person, 'HR', person.profilepic, directory)),
  ].filter(({ email }) => email !== user);
}
