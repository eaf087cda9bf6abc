import initSqlJs, { type Database, type Statement } from 'sql.js';

/** SQLite databases in memory, by path. */
export type Databases = Map<string, Database>;

type Values = ReturnType<Statement['get']>;

/** Simulates the native side of expo-sqlite with sql.js. */
export async function createDatabases(open: Databases) {
  const { Database: NewDatabase } = await initSqlJs();

  class NativeDatabase {
    readonly own: Database;

    constructor(readonly databasePath: string) {
      this.own = open.get(databasePath) ?? new NewDatabase();
      open.set(databasePath, this.own);
    }
    initSync() {}
    closeSync() {}
    isInTransactionSync = () => false;
    execSync = (source: string) => this.own.run(source);
    prepareSync(statement: NativeStatement, source: string) {
      statement.own = this.own.prepare(source);
    }
  }

  class NativeStatement {
    own!: Statement;
    private rows: Values[] = [];

    runSync({ own }: NativeDatabase, values: Record<string, Values[number]>) {
      this.own.bind(Object.values(values));
      this.rows = [];
      while (this.own.step()) this.rows.push(this.own.get());
      return { lastInsertRowId: 0, changes: own.getRowsModified(), firstRowValues: this.rows.shift() ?? [] };
    }
    stepSync = () => this.rows.shift();
    getAllSync = () => this.rows.splice(0);
    getColumnNamesSync = () => this.own.getColumnNames();
    resetSync = () => this.own.reset();
    finalizeSync = () => this.own.free();
  }

  return { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/data', ensureDatabasePathExistsSync() {} };
}
