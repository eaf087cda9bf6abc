import type { Tables } from './record';

/** Browsers load the tables as a separate chunk, in parallel with the first scene that needs them. */
export let tables: Tables | undefined;

export async function loadTables(): Promise<void> {
  ({ tables } = await import('./languages'));
}
