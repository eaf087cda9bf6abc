import { alphabetically } from '../sorting';
import type { Field } from './fields';
import { type Row, type SchemaName, schemas } from './schemas';
import { type Change, storage } from './storage';

export type { ConfigRow, Row, SchemaName, UserRow } from './schemas';

type AnyRow = Readonly<Record<string, unknown>>;
type Values<N extends SchemaName> = Partial<Row<N>>;

const tables = new Map<string, Map<string, AnyRow>>();
let undo: Map<string, Change> | undefined;
let lastNumber = 0;

function table(schema: string): Map<string, AnyRow> {
  let rows = tables.get(schema);
  if (!rows) {
    rows = new Map();
    tables.set(schema, rows);
  }
  return rows;
}

function put({ schema, id, row }: Change): void {
  if (row) table(schema).set(id, row);
  else table(schema).delete(id);
}

function change(next: Change): void {
  if (!undo) throw new Error('Rows can be changed only inside models.write');
  const rowKey = JSON.stringify([next.schema, next.id]);
  if (!undo.has(rowKey)) undo.set(rowKey, { ...next, row: table(next.schema).get(next.id) });
  put(next);
}

function complete(schema: SchemaName, values: AnyRow): AnyRow {
  const fields: Record<string, Field<unknown>> = schemas[schema].fields;
  for (const name of Object.keys(values)) {
    if (!fields[name]) throw new TypeError(`${schema} has no field ${name}`);
  }
  const row: Record<string, unknown> = {};
  for (const [name, field] of Object.entries(fields)) {
    const value = values[name] === undefined ? field.fallback : values[name];
    if (!field.accepts(value)) throw new TypeError(`${schema}.${name} cannot hold ${JSON.stringify(value)}`);
    row[name] = value;
  }
  return Object.freeze(row);
}

/** Converts a stored row to the current schema. An earlier version of the app may have had other fields. */
function migrate(schema: SchemaName, stored: AnyRow): AnyRow {
  const fields = Object.entries<Field<unknown>>(schemas[schema].fields);
  const valueOf = (name: string, { accepts, fallback, blank }: Field<unknown>) =>
    accepts(stored[name]) ? stored[name] : (fallback ?? blank ?? null);
  return Object.freeze(Object.fromEntries(fields.map(([name, field]) => [name, valueOf(name, field)])));
}

/** Rows of a schema without a key get increasing numbers. */
const idOf = (schema: SchemaName, values: AnyRow): string => {
  const key = schemas[schema].key;
  return key ? String(values[key]) : String(++lastNumber).padStart(12, '0');
};

const matches = (row: AnyRow, match: AnyRow) => Object.entries(match).every(([field, value]) => row[field] === value);

/**
 * The device's object database. All rows are in memory; changes are written through to SQLite on phones and to
 * `localStorage` in browsers. Rows are frozen: a change creates a new object, so the store notices it.
 */
export const models = {
  /** Runs `work` as a transaction: stores all of its changes or, if it throws, none. */
  write<R>(work: () => R): R {
    if (undo) return work();
    undo = new Map();
    try {
      const result = work();
      const changes = [...undo.values()].map(({ schema, id }) => ({ schema, id, row: table(schema).get(id) }));
      if (changes.length) storage.commit(changes);
      return result;
    } catch (error) {
      for (const old of undo.values()) put(old);
      throw error;
    } finally {
      undo = undefined;
    }
  },

  /**
   * Like `write`, but logs `loss` instead of throwing if the device can't store the changes. For data that the app can
   * do without.
   */
  tryWrite<R>(work: () => R, loss: string): R | undefined {
    try {
      return models.write(work);
    } catch (error) {
      console.warn(loss, error);
      return undefined;
    }
  },

  get<N extends SchemaName>(schema: N, id: string | number): Row<N> | undefined {
    return table(schema).get(String(id)) as Row<N> | undefined;
  },

  /** Returns the rows whose fields equal those of `match`, sorted by key. */
  find<N extends SchemaName>(schema: N, match: Values<N> = {}): Row<N>[] {
    return [...table(schema)]
      .filter(([, row]) => matches(row, match))
      .sort(([a], [b]) => alphabetically(a, b))
      .map(([, row]) => row as Row<N>);
  },

  create<N extends SchemaName>(schema: N, values: Values<N>): Row<N> {
    const id = idOf(schema, values);
    if (table(schema).has(id)) throw new Error(`${schema} ${id} exists already`);
    const row = complete(schema, values);
    change({ schema, id, row });
    return row as Row<N>;
  },

  /** Creates a row, or changes the given fields of the one with its key. `undefined` changes nothing. */
  upsert<N extends SchemaName>(schema: N, values: Values<N>): Row<N> {
    const id = idOf(schema, values);
    const given = Object.entries(values).filter(([, value]) => value !== undefined);
    const row = complete(schema, { ...table(schema).get(id), ...Object.fromEntries(given) });
    change({ schema, id, row });
    return row as Row<N>;
  },

  /** Deletes the rows whose fields equal those of `match`; without it, all rows of the schema. */
  remove<N extends SchemaName>(schema: N, match: Values<N> = {}): void {
    for (const [id, row] of table(schema)) if (matches(row, match)) change({ schema, id, row: undefined });
  },

  clear(): void {
    for (const [schema, rows] of tables) for (const id of rows.keys()) change({ schema, id, row: undefined });
  },

  /** Returns the signed-in user's row. */
  user(): Row<'UserLogin'> | undefined {
    return table('UserLogin').values().next().value as Row<'UserLogin'> | undefined;
  },
};

for (const change of storage.load()) {
  if (!(change.schema in schemas) || !change.row) continue;
  const schema = change.schema as SchemaName;
  put({ ...change, row: migrate(schema, change.row) });
  if (!schemas[schema].key) lastNumber = Math.max(lastNumber, Number(change.id));
}
