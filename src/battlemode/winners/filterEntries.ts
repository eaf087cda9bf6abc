import type { KnownEntry } from '#/shared/battle/ranking';

/** A single letter is no search: it would match nearly all entries. */
export const isSearch = (text: string): boolean => text.length !== 1;

/** Returns the entries whose creator's name or team contains a text, sorted by votes. */
export function filterEntries<Row extends Pick<KnownEntry, 'create_name' | 'vote'> & { team: string }>(
  entries: readonly Row[],
  text: string,
): Row[] {
  const wanted = text.toLowerCase();
  return entries
    .filter(({ create_name, team }) => [create_name, team].some((words) => words.toLowerCase().includes(wanted)))
    .sort((a, b) => b.vote - a.vote);
}
