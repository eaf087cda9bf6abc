import { useMemo } from 'react';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { type Colleague, readPeople } from './records';

/** Returns everyone in the company except the user; undefined until they have loaded. */
export function usePeople(read = readPeople): readonly Colleague[] | undefined {
  const { company, email } = useUser() ?? {};
  const { record } = useRecord(read, company);
  return useMemo(() => record?.filter((person) => person.email !== email), [record, email]);
}
