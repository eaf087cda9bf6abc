import { pictureOf } from '#/shared/people/person';
import type { KnownUser } from '#/shared/records/userRecord';

/** A person in the organisation tree. */
export interface Member {
  email: string;
  firstname?: string;
  lastname?: string;
  team_name: string;
  image: string;
  /** Number of direct reports. */
  countDirect: number;
}

interface Organization {
  /** The person and their managers, up to the top. */
  chain: Member[];
  /** Sorted by their number of reports. */
  directUsers: Member[];
}

/**
 * Returns a person's managers and direct reports. Stops before a cycle: in some staff lists people are their own
 * managers.
 */
export function queryOrganizeTab(
  users: readonly KnownUser[],
  person: KnownUser,
  teams: Readonly<Record<string, string>>,
): Organization {
  const byEmail = new Map(users.map((user) => [user.email, user]));
  const reports = new Map<string, KnownUser[]>();
  for (const user of users) {
    if (!user.boss || user.boss === user.email) continue;
    const direct = reports.get(user.boss);
    if (direct) direct.push(user);
    else reports.set(user.boss, [user]);
  }
  const memberOf = (user: KnownUser): Member => ({
    email: user.email,
    firstname: user.firstname,
    lastname: user.lastname,
    team_name: teams[user.team ?? ''] ?? '',
    image: pictureOf(user),
    countDirect: reports.get(user.email)?.length ?? 0,
  });

  const chain = [memberOf(person)];
  let next = byEmail.get(person.boss ?? '');
  while (next && !chain.some(({ email }) => email === next?.email)) {
    chain.push(memberOf(next));
    next = byEmail.get(next.boss ?? '');
  }
  const directUsers = (reports.get(person.email) ?? []).map(memberOf);
  return { chain, directUsers: directUsers.sort((a, b) => b.countDirect - a.countDirect) };
}
