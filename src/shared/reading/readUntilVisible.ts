import type { Page } from './usePages';

/**
 * What of a page its reader may see. Many records in a row can be for others: then it reads on until there is one, or
 * nobody could get past them.
 */
export async function readUntilVisible<Row, Next>(
  first: Page<Row, Next>,
  read: (next: Next) => Promise<Page<Row, Next>>,
  sees: (row: Row) => boolean,
): Promise<Page<Row, Next>> {
  let page = first;
  let rows = page.rows.filter(sees);
  while (rows.length === 0 && page.next !== undefined) {
    page = await read(page.next);
    rows = page.rows.filter(sees);
  }
  return { rows, next: page.next };
}
