/** Records by key. */
export class Table<Row> {
  /** Stores a change on disk before anybody sees it. */
  persist?: (key: string, row: Row | null) => void;
  private readonly rows = new Map<string, Row>();

  get(key: string): Row | undefined {
    return this.rows.get(key);
  }

  entries(): [string, Row][] {
    return [...this.rows];
  }

  /** Puts a finished row in its place, or takes it away. */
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
