import { useEffect } from 'react';
import { useAppSelector } from '#/app/store';
import { loadAllUsers } from '#/shared/people';
import type { Stored } from '#/shared/records/database';
import { useUser } from '#/shared/user';

/** The records of everybody in the company, by key; nobody until they are read. */
export function useAllUsers(): Readonly<Record<string, Stored>> {
  const { company } = useUser() ?? {};
  useEffect(() => {
    if (company) loadAllUsers({ company }).catch((error: unknown) => console.warn('Nobody can be found', error));
  }, [company]);
  return useAppSelector((state) => state.main.all_users);
}
