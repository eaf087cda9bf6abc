import { storagePrefix } from '#/app/settings';
import { parseStored } from './parseStored';

/** A row that was written, or removed when it has no value. */
export type Change = { schema: string; id: string; row: Record<string, unknown> | undefined };
export type Storage = { load(): Change[]; commit(changes: readonly Change[]): void };

const prefix = `${storagePrefix}row:`;
const pending = `${storagePrefix}rows-pending`;

const entryOf = ({ schema, id }: Change) => prefix + JSON.stringify([schema, id]);

/** The entries of the rows that this tab knows. */
const known = new Set<string>();

/** Another tab has removed it since. There it stays so: a late change would bring back whoever has just signed out. */
const isGone = (entry: string) => known.has(entry) && localStorage.getItem(entry) === null;

function apply(changes: readonly Change[]): void {
  for (const change of changes) {
    if (change.row) localStorage.setItem(entryOf(change), JSON.stringify(change.row));
    else localStorage.removeItem(entryOf(change));
  }
}

/** A full store has no room for the note, but still for rows of their old size, and it always lets some go. */
function note(changes: readonly Change[]): void {
  try {
    localStorage.setItem(pending, JSON.stringify(changes));
  } catch {
    localStorage.removeItem(pending);
  }
}

function putBack(entries: readonly (readonly [string, string | null])[]): void {
  localStorage.removeItem(pending);
  for (const [key] of entries) localStorage.removeItem(key);
  for (const [key, text] of entries) if (text !== null) localStorage.setItem(key, text);
}

/** One entry a row. The changes are noted first, so that a page closed halfway finishes them at its next start. */
export const storage: Storage = {
  load() {
    const unfinished = localStorage.getItem(pending);
    if (unfinished) {
      // Removed first: a nearly full store has room for the rows only without their note.
      localStorage.removeItem(pending);
      apply(parseStored<Change[]>('pending changes', unfinished) ?? []);
    }
    return Object.keys(localStorage)
      .filter((key) => key.startsWith(prefix))
      .map((key) => {
        known.add(key);
        const [schema, id] = JSON.parse(key.slice(prefix.length)) as [string, string];
        const row = parseStored<Record<string, unknown>>(schema, localStorage.getItem(key));
        if (!row) localStorage.removeItem(key);
        return { schema, id, row };
      });
  },
  commit(all) {
    const changes = all.filter((change) => !isGone(entryOf(change)));
    note(changes);
    const before = changes.map((change) => [entryOf(change), localStorage.getItem(entryOf(change))] as const);
    try {
      apply(changes);
    } catch (error) {
      putBack(before);
      throw error;
    }
    localStorage.removeItem(pending);
    for (const change of changes) {
      if (change.row) known.add(entryOf(change));
      else known.delete(entryOf(change));
    }
  },
};
