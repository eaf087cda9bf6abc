import type { RankedRunner } from '#/shared/running/records';

/** Filters rows by a part of the name, ignoring case. */
export function filterByName(lines: readonly RankedRunner[], text: string): readonly RankedRunner[] {
  const wanted = text.trim().toLowerCase();
  return wanted === '' ? lines : lines.filter(({ name }) => name?.toLowerCase().includes(wanted));
}
