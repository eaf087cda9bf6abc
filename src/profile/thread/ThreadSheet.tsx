import type { ThreadKind } from './kinds';

export function ThreadSheet(_: { kind: ThreadKind }) {
  return null;
}
