import type { Page } from './usePages';

/**
 * Returns the rows of a page that the user may see. If there are none, it reads on until a page has some: an empty page
 * would end the list.
 */
export async function readUntilVisible<Row, Next>(
  first: Page<Row, Next>,
  read: (next: Next) => Promise<Page<Row, Next>>,
  isVisible: (row: Row) => boolean,
): Promise<Page<Row, Next>> {
  let page = first;
  let rows = page.rows.filter(isVisible);
  while (rows.length === 0 && page.next !== undefined) {
    page = await read(page.next);
    rows = page.rows.filter(isVisible);
  }
  return { rows, next: page.next };
}
