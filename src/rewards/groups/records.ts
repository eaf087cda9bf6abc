import type { UserRow } from '#/app/models';
import { changeOnce } from '#/shared/records/changeOnce';
import { followValue, readChildren, readValue, type Stored } from '#/shared/records/database';
import { type Decision, decisionIn, untilDecided } from '#/shared/records/decision';
import { sendOnce } from '#/shared/records/orders';
import { deviceTime } from '#/shared/time';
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

const placeOf = (group: Group, email: string) => groupOf('', group).users.find((member) => member.email === email);
const holds = (group: Group, email: string) => placeOf(group, email) !== undefined;

/** Takes a place in a group. False if there is none any more, or the user has one already. */
export const joinGroup = (company: string, key: string, member: Member): Promise<boolean> =>
  changeOnce<Group>(
    groupPath(company, key),
    (group) => {
      const { users, numspots } = groupOf(key, group);
      if (!isOpenGroup(group) || users.length >= numspots || holds(group, member.email)) return undefined;
      return { ...group, users: [...users, member] };
    },
    (group) => holds(group, member.email),
  );

/** Ends when the back end has taken the share for a place: whoever has spent the coins elsewhere loses it. */
export const untilPaid = (company: string, key: string, email: string): Promise<Decision> =>
  untilDecided<Group>(
    (...telling) => followValue(groupPath(company, key), ...telling),
    (group) => {
      const place = placeOf(group, email);
      return place && !group.cancel ? decisionIn(place) : 'declined';
    },
  );

/** Gives up a group that is still open. False if it is complete, or was given up before. */
export const cancelGroup = (company: string, key: string): Promise<boolean> =>
  changeOnce<Group>(
    groupPath(company, key),
    (group) => (isOpenGroup(group) ? { ...group, cancel: true } : undefined),
    ({ cancel }) => cancel === true,
  );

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
export async function beginGroup(user: UserRow, group: Beginning): Promise<void> {
  const { reward, coins, numspots, invite } = group;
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
  const fate = await sendOnce({
    kind: 'group',
    about: JSON.stringify(group),
    values: (key) => ({ [groupPath(company, key)]: record }),
  });
  if (fate !== 'done') throw new Error('The group was refused');
}
