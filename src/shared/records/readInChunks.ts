/** Milliseconds: if a chunk loads faster, the next one is twice as large. */
const FAST_MS = 1500;

interface Chunk<Row, Next> {
  rows: readonly Row[];
  /** Where the next chunk starts; undefined in the last one. */
  next?: Next;
}

/**
 * Reads a long list in chunks, starting with `first` rows, so that other requests on the same connection don't wait for
 * the whole list.
 */
export async function readInChunks<Row, Next>(
  first: number,
  read: (size: number, next: Next | undefined) => Promise<Chunk<Row, Next>>,
): Promise<Row[]> {
  const all: Row[] = [];
  let size = first;
  let next: Next | undefined;
  do {
    const startedAt = Date.now();
    const chunk = await read(size, next);
    all.push(...chunk.rows);
    next = chunk.next;
    if (Date.now() - startedAt < FAST_MS) size *= 2;
  } while (next !== undefined);
  return all;
}
