import type { Listed } from '#/shared/running/records';

/** The lines whose name holds a text, however it is written. */
export function foundIn(lines: readonly Listed[], text: string): readonly Listed[] {
  const wanted = text.trim().toLowerCase();
  return wanted === '' ? lines : lines.filter(({ name }) => name?.toLowerCase().includes(wanted));
}
