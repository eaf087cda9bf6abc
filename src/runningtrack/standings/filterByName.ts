import type { RankedRunner } from '#/shared/running/records';

/** The lines whose name holds a text, however it is written. */
export function filterByName(lines: readonly RankedRunner[], text: string): readonly RankedRunner[] {
  const wanted = text.trim().toLowerCase();
  return wanted === '' ? lines : lines.filter(({ name }) => name?.toLowerCase().includes(wanted));
}
