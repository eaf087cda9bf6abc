import { openDatabaseSync } from 'expo-sqlite';
import { parseStored } from './parseStored';
import type { Change, Storage } from './storage';

/** Stored in the database, so that a later version can recognise this layout. */
const SCHEMA_VERSION = 44;

const database = openDatabaseSync('brevola.db');
database.execSync(`
  PRAGMA journal_mode = WAL;
  PRAGMA user_version = ${SCHEMA_VERSION};
  CREATE TABLE IF NOT EXISTS row (schema TEXT, id TEXT, value TEXT, PRIMARY KEY (schema, id)) WITHOUT ROWID;
`);

function commit(changes: readonly Change[]): void {
  database.withTransactionSync(() => {
    for (const { schema, id, row } of changes) {
      if (row) database.runSync('INSERT OR REPLACE INTO row VALUES (?, ?, ?)', schema, id, JSON.stringify(row));
      else database.runSync('DELETE FROM row WHERE schema = ? AND id = ?', schema, id);
    }
  });
}

export const storage: Storage = {
  load() {
    const rows = database
      .getAllSync<{ schema: string; id: string; value: string }>('SELECT schema, id, value FROM row')
      .map(({ schema, id, value }) => ({ schema, id, row: parseStored<Record<string, unknown>>(schema, value) }));
    const damaged = rows.filter(({ row }) => !row);
    if (damaged.length) commit(damaged);
    return rows;
  },
  commit,
};
