import { useMemo } from 'react';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { type Colleague, readPeople } from './records';

const nobody: readonly Colleague[] = [];

/** Everybody of the user's company but the user; nobody until they are read. */
export function usePeople(read = readPeople): readonly Colleague[] {
  const { company, email } = useUser() ?? {};
  const { record = nobody } = useRecord(read, company);
  return useMemo(() => record.filter((person) => person.email !== email), [record, email]);
}
