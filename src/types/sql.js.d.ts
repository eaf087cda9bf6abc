declare module 'sql.js' {
  type Value = string | number | Uint8Array | null;
  export interface Statement {
    bind(values: Value[]): boolean;
    step(): boolean;
    get(): Value[];
    getAsObject(): Record<string, unknown>;
    getColumnNames(): string[];
    reset(): void;
    free(): void;
  }
  export class Database {
    run(sql: string, values?: string[]): void;
    prepare(sql: string): Statement;
    getRowsModified(): number;
  }
  export default function initSqlJs(): Promise<{ Database: typeof Database }>;
}
