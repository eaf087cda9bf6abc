import { get, ref, set } from 'firebase/database';
import { connect, firestore } from '../../backend/testClient';
import { dataSet } from '../support';

type Record = { [field: string]: unknown };

/** What the test's data set holds, seen from another device. */
export function cloudRecords(baseURL: string | undefined) {
  const address = new URL(process.env.CLOUD_URL ?? baseURL ?? '');
  const server = { port: Number(address.port), address: address.origin } as Parameters<typeof connect>[0];
  const { documents, database } = connect(server, dataSet());
  const { collection, doc, getDocs, query, where, writeBatch } = firestore;
  return {
    value: async <T>(path: string): Promise<T> => (await get(ref(database, path))).val() as T,
    write: (path: string, value: unknown) => set(ref(database, path), value),
    add(name: string, records: readonly Record[]): Promise<void> {
      const batch = writeBatch(documents);
      for (const record of records) batch.set(doc(collection(documents, name)), record);
      return batch.commit();
    },
    find: async (name: string, field: string, value: unknown): Promise<Record[]> =>
      (await getDocs(query(collection(documents, name), where(field, '==', value)))).docs.map((found) => found.data()),
  };
}
