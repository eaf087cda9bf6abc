import type { Tables } from './record';

/** A browser fetches the tables on their own, while the first scene that needs them is fetched. */
export let tables: Tables | undefined;

export async function loadTables(): Promise<void> {
  ({ tables } = await import('./languages'));
}
