import { useMemo } from 'react';
import type { UserRow } from '#/app/models';
import { useRecord } from '#/shared/reading';
import type { KnownUser } from '#/shared/records/userRecord';
import { useUser } from '#/shared/user';
import { useUserOverrides } from '#/shared/user/userOverrides';
import { readPerson } from './records';
import { useCompanyUsers } from './useCompanyUsers';

/** Whose page it is. Every section gets it. */
export interface Profile {
  email: string;
  isOwn: boolean;
  /** The person's record; what the phone knows of them until the cloud has answered, empty for nobody. */
  person: KnownUser;
  /** The cloud has told of this person. */
  isFresh: boolean;
  /** The cloud knows nobody by this address: whoever has left the company still stands on old cards. */
  isGone: boolean;
}

const nobody: KnownUser = { email: '' };

/** What the phone knows of the user themselves. The cloud has no empty fields, the phone's row does. */
function ownRecord(user: UserRow): KnownUser {
  const fields = Object.entries({ ...user, house: user.house_id || null, team: user.team_id });
  return { email: user.email, ...Object.fromEntries(fields.filter(([, value]) => value !== null)) };
}

/** Somebody's page has a face and a name at once: most people are known from the company's list. */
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
  // The back end takes the address of whoever it signs out.
  const told = useMemo(() => (record === undefined ? known : record && { email: '', ...record }), [record, known]);
  return {
    email,
    isOwn,
    person: told ?? nobody,
    isFresh: Boolean(record?.email),
    isGone: record === null,
  };
}
