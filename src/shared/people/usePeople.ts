import { useMemo } from 'react';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { type Colleague, readPeople } from './records';

/** Returns everyone in the company except the user; undefined until they have loaded. */
export function usePeople(read = readPeople): readonly Colleague[] | undefined {
  const { company, email } = useUser() ?? {};
  const { record } = useRecord(read, company);
  // The index can hold counters of colleagues who have left, without an e-mail address.
  return useMemo(() => record?.filter((person) => person.email && person.email !== email), [record, email]);
}
