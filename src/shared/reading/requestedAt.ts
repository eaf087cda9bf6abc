import { replaceEqualDeep } from '@tanstack/react-query';

const ages = new WeakMap<object, number>();

const isObject = (answer: unknown): answer is object => typeof answer === 'object' && answer !== null;

/** The records in an answer: those of a list, or of the pages of a long one. */
function partsOf(answer: object): readonly unknown[] {
  if (Array.isArray(answer)) return answer;
  const { rows, pages } = answer as { rows?: unknown; pages?: unknown };
  return Array.isArray(rows) ? rows : Array.isArray(pages) ? pages : [];
}

/** Notes when a record was asked for: whatever the cloud had by then is in it. */
export function markRequestedAt(answer: unknown, asked: number): void {
  if (!isObject(answer)) return;
  ages.set(answer, asked);
  for (const part of partsOf(answer)) markRequestedAt(part, asked);
}

/** Nothing is known of one that a component has made itself: it counts as older than all others. */
export const requestedAtOf = (record: unknown): number => (isObject(record) && ages.get(record)) || 0;

function passAge(from: unknown, to: unknown): void {
  if (from === to || !isObject(from) || !isObject(to)) return;
  ages.set(to, requestedAtOf(from));
  const parts = partsOf(to);
  partsOf(from).forEach((part, index) => passAge(part, parts[index]));
}

/** An answer keeps the objects of the last one where nothing has changed, so that nothing is drawn again for them. */
export function shareStructure(before: unknown, answer: unknown): unknown {
  const shared: unknown = replaceEqualDeep(before, answer);
  passAge(answer, shared);
  return shared;
}
