import type { UserRow } from '#/app/models';
import type { Huddle } from '#/shared/audience/rule';
import { type Colleague, readPeople } from '#/shared/people';
import {
  type Document,
  findDocuments,
  followDocuments,
  inTransaction,
  removeDocument,
  setDocument,
} from '#/shared/records/documents';
import type { Telling } from '#/shared/records/following';
import { postPath } from '#/shared/records/posts';
import { userTime } from '#/shared/time';
import { type PostRecord, type Receipt, receiptsPath, type TickRecord, tickPath, ticksPath } from '../../records';
import { agrees, tallyOf } from './ticks';

const dataOf = <T>(documents: readonly Document<T>[]): T[] => documents.map(({ data }) => data);

export const followTicks = (post: string, ...[tell, fail]: Telling<readonly TickRecord[]>) =>
  followDocuments<TickRecord>(ticksPath(post), {}, (found) => tell(dataOf(found)), fail);

export const followReceipts = (post: string, ...[tell, fail]: Telling<readonly Receipt[]>) =>
  followDocuments<Receipt>(receiptsPath(post), {}, (found) => tell(dataOf(found)), fail);

export const tickOf = ({ email, company, timezone }: UserRow, vote: number): TickRecord => ({
  vote,
  update_date: userTime(timezone),
  email,
  company,
});

export const saveTick = (post: string, tick: TickRecord, isTicked: boolean): Promise<void> => {
  const path = tickPath(post, tick.email, tick.vote);
  return isTicked ? setDocument(path, { ...tick }) : removeDocument(path);
};

/** Counts everybody's ticks anew: two who finish in the same moment, or one who ticks on two phones, count right. */
export const recount = (post: string): Promise<void> =>
  inTransaction(async (transaction) => {
    const record = await transaction.read<PostRecord>(postPath(post));
    // Read after the post: who ticks later counts again, and finds the post changed.
    const ticks = dataOf(await findDocuments<TickRecord>(ticksPath(post)));
    if (record && !agrees(record, ticks)) transaction.update(postPath(post), tallyOf(record, ticks));
  });

interface Unit {
  team_id: string;
  parent?: readonly Unit[];
}

const teamsAbove = ({ parent = [] }: Unit): string[] => parent.flatMap((unit) => [unit.team_id, ...teamsAbove(unit)]);

/** A team is meant with those above it. */
async function readTeams(team: string): Promise<string[]> {
  const units = await findDocuments<Unit>('organization', { where: [['team_id', '==', team]] });
  return [team, ...units.flatMap(({ data }) => teamsAbove(data))];
}

const readHouse = async (company: string, house: string): Promise<string[]> =>
  dataOf(await findDocuments<{ email: string }>(`houses/${company}${house}/members`)).map(({ email }) => email);

/** Whom a checklist is for. */
export async function readAudience(company: string, huddles: readonly Huddle[] | false): Promise<readonly Colleague[]> {
  const people = readPeople(company);
  if (!huddles) return people;
  const [teams, members] = await Promise.all([
    Promise.all(huddles.filter(({ team }) => team).map(({ key }) => readTeams(key))),
    Promise.all(huddles.filter(({ team, house }) => !team && house).map(({ key }) => readHouse(company, key))),
  ]);
  const meant = { teams: new Set(teams.flat()), people: new Set(members.flat()) };
  return (await people).filter(({ email, team }) => meant.people.has(email) || (team && meant.teams.has(team)));
}
