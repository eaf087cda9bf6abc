import type { KnownEntry } from '#/shared/battle/ranking';

/** A single letter would find nearly everybody. */
export const isSearch = (text: string): boolean => text.length !== 1;

/** The entries of people whose name or team has a text in it, by their votes. */
export function filterEntries<Row extends Pick<KnownEntry, 'create_name' | 'vote'> & { team: string }>(
  entries: readonly Row[],
  text: string,
): Row[] {
  const wanted = text.toLowerCase();
  return entries
    .filter(({ create_name, team }) => [create_name, team].some((words) => words.toLowerCase().includes(wanted)))
    .sort((a, b) => b.vote - a.vote);
}
