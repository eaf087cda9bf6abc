import { useMemo } from 'react';
import type { UserRow } from '#/app/models';
import { useRecord } from '#/shared/reading';
import type { KnownUser } from '#/shared/records/userRecord';
import { useUser } from '#/shared/user';
import { useUserOverrides } from '#/shared/user/userOverrides';
import { readPerson } from './records';
import { useCompanyUsers } from './useCompanyUsers';

/** The profile that is open. All sections get it. */
export interface Profile {
  email: string;
  isOwn: boolean;
  /** The person's record. Cached data until it has loaded; its `email` is empty if nothing is known. */
  person: KnownUser;
  /** The record has loaded. */
  isFresh: boolean;
  /** There is no record with this e-mail address: the person has left the company, but old cards still link to them. */
  isGone: boolean;
}

const unknownPerson: KnownUser = { email: '' };

/** Converts the user's local row to a record. Rows have null for missing fields, records omit them. */
function ownRecord(user: UserRow): KnownUser {
  const fields = Object.entries({ ...user, house: user.house_id || null, team: user.team_id });
  return { email: user.email, ...Object.fromEntries(fields.filter(([, value]) => value !== null)) };
}

/** Loads a profile. Name and picture are shown at once, because most people are in the company's cached list. */
export function useProfile(email: string): Profile {
  const user = useUser();
  const isOwn = user?.email === email;
  const { record: read } = useRecord(readPerson, email);
  const newer = useUserOverrides();
  const record = useMemo(() => (read && isOwn ? { ...read, ...newer } : read), [read, isOwn, newer]);
  const users = useCompanyUsers();
  const listed = useMemo(() => users.find((one) => one.email === email), [users, email]);
  const own = useMemo(() => user && ownRecord(user), [user]);
  const known = listed ?? (isOwn ? own : undefined);
  // The back end removes `email` from the records of people it signs out.
  const latest = useMemo(() => (record === undefined ? known : record && { email: '', ...record }), [record, known]);
  return {
    email,
    isOwn,
    person: latest ?? unknownPerson,
    isFresh: Boolean(record?.email),
    isGone: record === null,
  };
}
