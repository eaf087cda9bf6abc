import type { Stored } from './database';
import type * as documents from './documents';

/** The cloud's documents in memory, in place of `./documents` in unit tests. */
export const held = new Map<string, Stored>();

const operators: Record<string, (field: unknown, value: unknown) => boolean> = {
  '==': (field, value) => field === value,
  in: (field, value) => (value as unknown[]).includes(field),
  'array-contains': (field, value) => Array.isArray(field) && field.includes(value),
};

function change(path: string, data: Stored): void {
  const before = held.get(path);
  if (!before) throw new Error(`No document to update: ${path}`);
  held.set(path, { ...before, ...data });
}

export const readDocument = async (path: string) => held.get(path) ?? null;
export const setDocument = async (path: string, data: Stored) => void held.set(path, data);
export const updateDocument = async (path: string, data: Stored) => change(path, data);
export const removeDocument = async (path: string) => void held.delete(path);

export const addDocument: typeof documents.addDocument = async (collection, data) => {
  const id = `new${held.size + 1}`;
  held.set(`${collection}/${id}`, typeof data === 'function' ? data(id) : data);
  return id;
};

export const newDocumentId = async () => `new${held.size + 1}`;

export const writeDocuments: typeof documents.writeDocuments = async (collection, values, mode) => {
  const written = Object.entries(values).filter(([id]) => mode === 'set' || held.has(`${collection}/${id}`));
  for (const [id, data] of written) held.set(`${collection}/${id}`, { ...held.get(`${collection}/${id}`), ...data });
  return written.map(([id]) => id);
};

export const findDocuments = async (collection: string, { where = [] }: documents.DocumentQuery = {}) =>
  [...held]
    .filter(([path]) => path.slice(0, path.lastIndexOf('/')) === collection)
    .filter(([, data]) => where.every(([field, operator, value]) => operators[operator]?.(data[field], value)))
    .map(([path, data]) => ({ id: path.slice(path.lastIndexOf('/') + 1), data }));

export const inTransaction = async <R>(work: (transaction: documents.DocumentTransaction) => Promise<R>) =>
  work({
    read: async <T>(path: string) => (held.get(path) ?? null) as T | null,
    set: (path, data) => void held.set(path, data),
    update: change,
    remove: (path) => void held.delete(path),
  });
