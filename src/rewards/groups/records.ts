import type { UserRow } from '#/app/models';
import { changeValue, pushValue, readChildren, readValue, type Stored } from '#/shared/records/database';
import { deviceTime } from '#/shared/time';
import { inTime } from '#/shared/within';
import { type Group, groupOf, isOpenGroup, type Member } from './group';

const groupsPath = (company: string) => `redeem_rewards_initiate/${company}`;
const groupPath = (company: string, key: string) => `${groupsPath(company)}/${key}`;

export async function readGroups(company: string): Promise<Group[]> {
  const groups = await readChildren<Omit<Group, 'key'>>(groupsPath(company));
  return groups.map(({ key, value }) => groupOf(key, value));
}

export async function readMembers(company: string, key: string): Promise<readonly Member[]> {
  const group = await readValue<Group>(groupPath(company, key));
  return group ? groupOf(key, group).users : [];
}

export const memberOf = ({ email, firstname, lastname, profilepic, team }: UserRow): Member => ({
  email,
  firstname,
  lastname,
  image: profilepic ?? '',
  team: team ?? '',
});

const holds = (group: Group | null, email: string) =>
  group !== null && groupOf('', group).users.some((member) => member.email === email);

/** Takes a place in a group. False if there is none any more, or the user has one already. */
export async function joinGroup(company: string, key: string, member: Member): Promise<boolean> {
  const path = groupPath(company, key);
  try {
    const joined = await changeValue<Group>(path, (group) => {
      const { users, numspots } = groupOf(key, group);
      if (!isOpenGroup(group) || users.length >= numspots || holds(group, member.email)) return undefined;
      return { ...group, users: [...users, member] };
    });
    return joined !== null;
  } catch (error) {
    // The answer may be what was lost, not the place.
    if (holds((await inTime(5, readValue<Group>(path))) ?? null, member.email)) return true;
    throw error;
  }
}

/** Gives up a group that is still open. False if it is complete, or was given up before. */
export async function cancelGroup(company: string, key: string): Promise<boolean> {
  const cancelled = await changeValue<Group>(groupPath(company, key), (group) =>
    isOpenGroup(group) ? { ...group, cancel: true } : undefined,
  );
  return cancelled !== null;
}

export interface Invitation {
  users?: { email: string }[];
  teams?: { key: string; name: string }[];
}

export interface Beginning {
  reward: string;
  coins: number;
  numspots: number;
  invite?: Invitation;
}

/** Begins a group with the user on its first place. Ends when the cloud has it. */
export async function beginGroup(user: UserRow, { reward, coins, numspots, invite }: Beginning): Promise<void> {
  const { company, email, firstname, lastname } = user;
  const record: Stored = {
    reward,
    coins,
    company,
    email,
    firstname,
    lastname,
    invite,
    numspots,
    users: [memberOf(user)],
    createdate: deviceTime(),
  };
  await (await pushValue(groupsPath(company), record)).written;
}
