import type { QueryConstraint, QuerySnapshot, Transaction, WhereFilterOp } from 'firebase/firestore';
import type { Stored } from './database';
import { defined } from './defined';
import { following } from './following';

async function loadDocuments() {
  const { firestore, documentsSdk: sdk } = await import('./sdk');
  return { firestore, sdk, at: (path: string) => sdk.doc(firestore, path) };
}

export interface DocumentQuery {
  where?: readonly (readonly [field: string, op: WhereFilterOp, value: unknown])[];
  orderBy?: readonly (string | readonly [field: string, direction: 'asc' | 'desc'])[];
  limit?: number;
  startAfter?: readonly unknown[];
  /** Fail rather than answer from the phone's cache when there is no connection. */
  fromServer?: boolean;
}

export interface Document<T = Stored> {
  id: string;
  data: T;
}

export async function readDocument<T = Stored>(path: string): Promise<T | null> {
  const { sdk, at } = await loadDocuments();
  const found = await sdk.getDoc(at(path));
  return found.exists() ? (found.data() as T) : null;
}

async function buildQuery(collection: string, query: DocumentQuery) {
  const { firestore, sdk } = await loadDocuments();
  const constraints: QueryConstraint[] = [
    ...(query.where ?? []).map(([field, op, value]) => sdk.where(field, op, value)),
    ...(query.orderBy ?? []).map((order) => (typeof order === 'string' ? sdk.orderBy(order) : sdk.orderBy(...order))),
    ...(query.startAfter ? [sdk.startAfter(...query.startAfter)] : []),
    ...(query.limit ? [sdk.limit(query.limit)] : []),
  ];
  return { sdk, query: sdk.query(sdk.collection(firestore, collection), ...constraints) };
}

const documentsIn = <T>({ docs }: QuerySnapshot): Document<T>[] =>
  docs.map((one) => ({ id: one.id, data: one.data() as T }));

export async function findDocuments<T = Stored>(collection: string, query: DocumentQuery = {}): Promise<Document<T>[]> {
  const built = await buildQuery(collection, query);
  const found = await (query.fromServer ? built.sdk.getDocsFromServer(built.query) : built.sdk.getDocs(built.query));
  return documentsIn(found);
}

/** Writes the whole document. */
export async function setDocument(path: string, data: Stored): Promise<void> {
  const { sdk, at } = await loadDocuments();
  await sdk.setDoc(at(path), defined(data));
}

/** Changes single fields of an existing document. */
export async function updateDocument(path: string, data: Stored): Promise<void> {
  const { sdk, at } = await loadDocuments();
  await sdk.updateDoc(at(path), defined(data));
}

/** Creates a document under a new id. Data that names its own document is made from the id. */
export async function addDocument(collection: string, data: Stored | ((id: string) => Stored)): Promise<string> {
  const { firestore, sdk } = await loadDocuments();
  const created = sdk.doc(sdk.collection(firestore, collection));
  await sdk.setDoc(created, defined(typeof data === 'function' ? data(created.id) : data));
  return created.id;
}

/** An id for a document that is yet to be written. */
export async function newDocumentId(collection: string): Promise<string> {
  const { firestore, sdk } = await loadDocuments();
  return sdk.doc(sdk.collection(firestore, collection)).id;
}

export async function removeDocument(path: string): Promise<void> {
  const { sdk, at } = await loadDocuments();
  await sdk.deleteDoc(at(path));
}

const BATCH = 500;

/** Writes documents of one collection by their ids, as many at once as the cloud takes. Returns the ids it wrote. */
export async function writeDocuments(
  collection: string,
  values: Readonly<Record<string, Stored>>,
  mode: 'set' | 'update',
): Promise<string[]> {
  const { firestore, sdk, at } = await loadDocuments();
  const ids = Object.keys(values);
  const starts = Array.from({ length: Math.ceil(ids.length / BATCH) }, (_, index) => index * BATCH);
  const commits = starts.map(async (start) => {
    const part = ids.slice(start, start + BATCH);
    const batch = sdk.writeBatch(firestore);
    for (const id of part) {
      const [place, data] = [at(`${collection}/${id}`), defined(values[id] ?? {})];
      if (mode === 'set') batch.set(place, data);
      else batch.update(place, data);
    }
    await batch.commit();
    return part;
  });
  const done = await Promise.allSettled(commits);
  return done.flatMap((one) => (one.status === 'fulfilled' ? one.value : []));
}

/** Reads and writes of one transaction; it runs again when somebody else changed what it read. */
export interface DocumentTransaction {
  read<T = Stored>(path: string): Promise<T | null>;
  set(path: string, data: Stored): void;
  update(path: string, data: Stored): void;
  remove(path: string): void;
}

export async function inTransaction<R>(work: (transaction: DocumentTransaction) => Promise<R>): Promise<R> {
  const { firestore, sdk, at } = await loadDocuments();
  const wrap = (transaction: Transaction): DocumentTransaction => ({
    async read<T>(path: string) {
      const found = await transaction.get(at(path));
      return found.exists() ? (found.data() as T) : null;
    },
    set: (path, data) => void transaction.set(at(path), defined(data)),
    update: (path, data) => void transaction.update(at(path), defined(data)),
    remove: (path) => void transaction.delete(at(path)),
  });
  return sdk.runTransaction(firestore, (transaction) => work(wrap(transaction)));
}

/** Follows the documents that a query selects, until the returned function is called. */
export function followDocuments<T = Stored>(
  collection: string,
  query: DocumentQuery,
  listener: (documents: Document<T>[]) => void,
): () => void {
  return following(buildQuery(collection, query), (built) =>
    built.sdk.onSnapshot(built.query, (found) => listener(documentsIn<T>(found))),
  );
}
