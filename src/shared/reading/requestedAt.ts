import { replaceEqualDeep } from '@tanstack/react-query';

const times = new WeakMap<object, number>();

const isObject = (result: unknown): result is object => typeof result === 'object' && result !== null;

/** The records in a result: the rows of a list, or of the pages of a long one. */
function partsOf(result: object): readonly unknown[] {
  if (Array.isArray(result)) return result;
  const { rows, pages } = result as { rows?: unknown; pages?: unknown };
  return Array.isArray(rows) ? rows : Array.isArray(pages) ? pages : [];
}

/** Stores when a record was requested. It contains every change that the server had at that time. */
export function markRequestedAt(result: unknown, requestedAt: number): void {
  if (!isObject(result)) return;
  times.set(result, requestedAt);
  for (const part of partsOf(result)) markRequestedAt(part, requestedAt);
}

/** Returns 0 for a record that wasn't fetched, so that every optimistic update applies to it. */
export const requestedAtOf = (record: unknown): number => (isObject(record) && times.get(record)) || 0;

function copyTimes(from: unknown, to: unknown): void {
  if (from === to || !isObject(from) || !isObject(to)) return;
  times.set(to, requestedAtOf(from));
  const parts = partsOf(to);
  partsOf(from).forEach((part, index) => copyTimes(part, parts[index]));
}

/**
 * TanStack's structural sharing: unchanged parts stay the same objects, so that they don't render again. Passes on the
 * times of the request.
 */
export function shareStructure(before: unknown, result: unknown): unknown {
  const shared: unknown = replaceEqualDeep(before, result);
  copyTimes(result, shared);
  return shared;
}
