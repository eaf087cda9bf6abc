import { initialOf } from '#/shared/language';
import { managementChain } from '#/shared/people/managementChain';
import type { Person } from './managerChain';

type Role = 'Line Manager' | 'Top-most' | 'HR';

/** A person to whom the user may write instead of the manager. */
export interface Recipient {
  email: string;
  title: string;
  image: string;
  /** Key of the team. */
  team?: string;
  /** Role and team, as the list shows them. */
  note: string;
}

interface Source {
  /** E-mail address of the user's manager. Empty for users without one. */
  boss: string | null | undefined;
  readUser(email: string): Promise<Person | null>;
}

/** Returns all managers above the direct one, the top-most first. */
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
    team: person.team,
    note: team ? `${role} — ${team}` : '',
  };
}

/** Returns the managers above the direct one, then the company's HR people, without the user. */
export async function recipientsFor(user: string, source: Source, directory: Directory): Promise<Recipient[]> {
  const managers = await getLineManagement(source);
  const managerEmails = new Set(managers.map(({ email }) => email));
  return [
    ...managers.map((person, index) =>
      recipientOf(person, index === 0 ? 'Top-most' : 'Line Manager', person.profilepic_crop, directory),
    ),
    ...directory.hr
      .filter(({ email }) => !managerEmails.has(email))
      .map((person) => recipientOf(person, 'HR', person.profilepic, directory)),
  ].filter(({ email }) => email !== user);
}
