import { storagePrefix } from '#/app/settings';
import { parseStored } from './parseStored';

/** A written row, or a deleted one if `row` is undefined. */
export type Change = { schema: string; id: string; row: Record<string, unknown> | undefined };
export type Storage = { load(): Change[]; commit(changes: readonly Change[]): void };

const prefix = `${storagePrefix}row:`;
const pending = `${storagePrefix}rows-pending`;

const keyOf = ({ schema, id }: Change) => prefix + JSON.stringify([schema, id]);

/** The `localStorage` keys of the rows that this tab has loaded or written. */
const knownKeys = new Set<string>();

/** Whether another tab has deleted this row. Writing it again could restore a user who has just signed out. */
const isDeletedElsewhere = (entry: string) => knownKeys.has(entry) && localStorage.getItem(entry) === null;

function apply(changes: readonly Change[]): void {
  for (const change of changes) {
    if (change.row) localStorage.setItem(keyOf(change), JSON.stringify(change.row));
    else localStorage.removeItem(keyOf(change));
  }
}

/**
 * Stores the pending changes, so that they can be completed after a crash. If there is no space for that, the rows may
 * still fit.
 */
function storePending(changes: readonly Change[]): void {
  try {
    localStorage.setItem(pending, JSON.stringify(changes));
  } catch {
    localStorage.removeItem(pending);
  }
}

function restore(entries: readonly (readonly [string, string | null])[]): void {
  localStorage.removeItem(pending);
  for (const [key] of entries) localStorage.removeItem(key);
  for (const [key, text] of entries) if (text !== null) localStorage.setItem(key, text);
}

/**
 * One `localStorage` entry for each row. The changes are stored first, so that a page closed halfway completes them at
 * its next start.
 */
export const storage: Storage = {
  load() {
    const unfinished = localStorage.getItem(pending);
    if (unfinished) {
      // Removed first, because the rows may not fit beside it.
      localStorage.removeItem(pending);
      apply(parseStored<Change[]>('pending changes', unfinished) ?? []);
    }
    return Object.keys(localStorage)
      .filter((key) => key.startsWith(prefix))
      .map((key) => {
        knownKeys.add(key);
        const [schema, id] = JSON.parse(key.slice(prefix.length)) as [string, string];
        const row = parseStored<Record<string, unknown>>(schema, localStorage.getItem(key));
        if (!row) localStorage.removeItem(key);
        return { schema, id, row };
      });
  },
  commit(all) {
    const changes = all.filter((change) => !isDeletedElsewhere(keyOf(change)));
    storePending(changes);
    const before = changes.map((change) => [keyOf(change), localStorage.getItem(keyOf(change))] as const);
    try {
      apply(changes);
    } catch (error) {
      restore(before);
      throw error;
    }
    localStorage.removeItem(pending);
    for (const change of changes) {
      if (change.row) knownKeys.add(keyOf(change));
      else knownKeys.delete(keyOf(change));
    }
  },
};
