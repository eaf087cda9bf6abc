/** Records by key. */
export class Table<Row> {
  /** Writes a change to the log on disk, before it is applied. */
  persist?: (key: string, row: Row | null) => void;
  private readonly rows = new Map<string, Row>();

  get(key: string): Row | undefined {
    return this.rows.get(key);
  }

  entries(): [string, Row][] {
    return [...this.rows];
  }

  /** Stores a row, or removes it if `row` is null, without logging. */
  place(key: string, row: Row | null): void {
    if (row) this.rows.set(key, row);
    else this.rows.delete(key);
  }

  set(key: string, row: Row): void {
    this.persist?.(key, row);
    this.place(key, row);
  }

  delete(key: string): void {
    if (!this.rows.has(key)) return;
    this.persist?.(key, null);
    this.place(key, null);
  }
}
