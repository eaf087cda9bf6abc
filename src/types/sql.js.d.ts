declare module 'sql.js' {
  interface Statement {
    step(): boolean;
    getAsObject(): Record<string, unknown>;
    free(): void;
  }
  export class Database {
    run(sql: string, values?: string[]): void;
    prepare(sql: string): Statement;
  }
  export default function initSqlJs(): Promise<{ Database: typeof Database }>;
}
