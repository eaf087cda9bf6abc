import { store } from '#/app/store';
import { setAllUsers } from '#/shared/actions';
import { deviceKeys } from '#/shared/device/keys';
import { parsed } from '#/shared/parsed';
import { onOtherReader } from '#/shared/reading/reader';
import { emailKey } from '#/shared/records/user';
import type { KnownUser } from '#/shared/records/userRecord';
import { askService } from '#/shared/services/askService';
import { currentUser } from '#/shared/user';

/** How long the phone's own copy of the list serves, in milliseconds. */
const KEEPS = 3_000_000;

/** By the keys of their addresses. */
export type Users = Readonly<Record<string, KnownUser>>;

const isUser = (row: unknown): row is KnownUser => typeof (row as KnownUser | null)?.email === 'string';

/** Lists and maps of users both come from the company's service: everybody by their key. */
export function usersByKey(answer: unknown): Users {
  const rows = Object.values(answer ?? {}).filter(isUser);
  return Object.fromEntries(rows.map((row) => [emailKey(row.email), row]));
}

interface Told {
  users: Users;
  /** When the service told of them. */
  time: number;
}

/** For the next scenes: thousands of people take a phone long to read and to parse. */
let latest: (Told & { company: string }) | undefined;
onOtherReader(() => (latest = undefined));

const isFresh = (time: number, now: number) => now - time < KEEPS;
const isOf = (company: string, users: Users) => Object.values(users)[0]?.company === company;

async function readKept(company: string, now: number): Promise<Told | undefined> {
  const [text, at] = await Promise.all([deviceKeys.read('cachedUsers'), deviceKeys.read('cachedUsersTime')]);
  const time = Number(at);
  if (!text || !at || !isFresh(time, now)) return undefined;
  const users = usersByKey(parsed(text));
  return isOf(company, users) ? { users, time } : undefined;
}

async function ask(company: string, time: number): Promise<Told> {
  const users = usersByKey(await askService('cache/get', { c: company, t: 'users' }));
  if (Object.keys(users).length === 0) throw new Error('The service has told of no users');
  return { users, time };
}

async function keep({ users, time }: Told): Promise<void> {
  await deviceKeys.save('cachedUsers', JSON.stringify(users));
  await deviceKeys.save('cachedUsersTime', String(time));
}

/** The records of everybody in the company, asked for once in 50 minutes. */
export async function fetchUsers({ company }: { company: string }, now = Date.now()): Promise<Users> {
  if (latest?.company === company && isFresh(latest.time, now)) return latest.users;
  const kept = await readKept(company, now).catch(() => undefined);
  const told = kept ?? (await ask(company, now));
  // Another user may have signed in meanwhile.
  if (currentUser()?.company !== company) return told.users;
  latest = { ...told, company };
  // A company can be larger than what a phone keeps under one name.
  if (!kept) await keep(told).catch(() => undefined);
  return told.users;
}

/** Puts the company's users into the store, where every scene finds them: `userIn(all_users, email)`. */
export async function loadAllUsers({ company }: { company: string }): Promise<void> {
  if (!isOf(company, store.getState().main.all_users)) store.dispatch(setAllUsers({}));
  const users = await fetchUsers({ company });
  if (currentUser()?.company === company) store.dispatch(setAllUsers(users));
}

/** Everybody in the company, asked for only while nobody is known. */
export async function readAllUsers(company: string): Promise<KnownUser[]> {
  if (!isOf(company, store.getState().main.all_users)) await loadAllUsers({ company });
  return Object.values(store.getState().main.all_users);
}

/** The record of somebody among the company's users. */
export const userIn = (users: Users, email: string | undefined): KnownUser | undefined =>
  email ? users[emailKey(email) ?? ''] : undefined;
