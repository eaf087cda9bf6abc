import { byCharacter } from '#/app/sorting';
import { kept } from '#/shared/reading';
import { readChildren, readValue, type Stored } from '#/shared/records/database';
import type { KnownUser, UserRecord } from '#/shared/records/userRecord';
import { currentUser } from '#/shared/user';
import { type Person, personOf } from './person';

/** Somebody in the company's index of people. */
export interface Colleague extends Person {
  /** How many reviews were asked of them this month; absent for somebody who cannot be asked. */
  feedback?: number;
}

/** How long a read index serves further screens. */
const SECONDS = 60;

/** Everybody of the company in the order of their names. Sorted by the SDK, thousands would hold up a phone for long. */
export const readPeople = kept(SECONDS, async (company: string): Promise<Colleague[]> => {
  const records = await readValue<Record<string, Stored>>(`users_company/${company}`);
  return Object.values(records ?? {})
    .map(personOf)
    .sort((one, other) => byCharacter(one.name ?? '', other.name ?? ''));
});

/** Somebody whom the user manages, with the whole user record. */
export interface Report extends Person {
  /** When the manager last reviewed them. */
  got_gem_lastdate?: string;
  createdatetime?: string;
  language?: string;
  profilepic_small?: string | null;
  /** How much their work brings, up to 100: now and a week ago. */
  impact_rating?: number | string;
  impact_rating_lastweek?: number | string;
}

/** The records of those who report to somebody. Who was removed has no address; a leader can be recorded as their own. */
export async function readReportsOf(manager: string): Promise<(KnownUser & { key: string })[]> {
  const found = await readChildren<UserRecord>('users', { orderBy: 'boss', equalTo: manager });
  return found.flatMap(({ key, value }) =>
    value.email && value.email !== manager ? [{ ...value, email: value.email, key }] : [],
  );
}

/** The people whom the user manages, as they are now. */
export async function readDirectReports(): Promise<Report[]> {
  const user = currentUser();
  return user ? (await readReportsOf(user.email)).map(personOf) : [];
}
