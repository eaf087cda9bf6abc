import { type Branch, childOf, compareKeys, emptyBranch, isBranch, type Node, nodeAt, splitPath } from './tree';

/** A query for children of a node, with the field names of the protocol. */
export interface TreeQuery {
  /** What to sort by: ".key", ".value" or a path below each child. */
  i?: string;
  /** Start and end: value, key, and whether the bound itself is included. */
  sp?: Node;
  sn?: string;
  sin?: boolean;
  ep?: Node;
  en?: string;
  ein?: boolean;
  /** Limit, and whether it counts from the start ("l") or the end ("r"). */
  l?: number;
  vf?: string;
}

const LOWEST_KEY = '[MIN_NAME]';
const HIGHEST_KEY = '[MAX_NAME]';

function compareWithBounds(a: string, b: string): number {
  if (a === b) return 0;
  if (a === LOWEST_KEY || b === HIGHEST_KEY) return -1;
  if (b === LOWEST_KEY || a === HIGHEST_KEY) return 1;
  return compareKeys(a, b);
}

function rankOf(node: Node): number {
  if (node === null) return 0;
  if (typeof node === 'boolean') return node ? 2 : 1;
  return { number: 3, string: 4, object: 5 }[typeof node as 'number' | 'string' | 'object'];
}

function compareIndexed(a: Node, b: Node): number {
  const rank = rankOf(a) - rankOf(b);
  if (rank || a === b || a === null || b === null || isBranch(a)) return rank;
  return a < b ? -1 : 1;
}

function indexOf(branch: Branch, query: TreeQuery): (key: string) => Node {
  const index = query.i ?? '.priority';
  if (index === '.key' || index === '.priority') return () => null;
  if (index === '.value') return (key) => childOf(branch, key);
  const path = splitPath(index);
  return (key) => nodeAt(childOf(branch, key), path);
}

/** Returns the children that match the query. */
export function select(node: Node, query: TreeQuery | undefined): Node {
  const limited = query && ('sp' in query || 'ep' in query || 'l' in query);
  if (!limited) return node;
  if (!isBranch(node)) return null;
  const byKey = query.i === '.key';
  const indexed = indexOf(node, query);
  const compare = (key: string, value: Node, bound: string) =>
    compareIndexed(indexed(key), value) || compareWithBounds(key, bound);

  let keys = Object.keys(node);
  if (query.sp !== undefined) {
    const [value, bound] = byKey ? [null, query.sp as string] : [query.sp, query.sn ?? LOWEST_KEY];
    const least = query.sin === false ? 1 : 0;
    keys = keys.filter((key) => Math.sign(compare(key, value, bound)) >= least);
  }
  if (query.ep !== undefined) {
    const [value, bound] = byKey ? [null, query.ep as string] : [query.ep, query.en ?? HIGHEST_KEY];
    const most = query.ein === false ? -1 : 0;
    keys = keys.filter((key) => Math.sign(compare(key, value, bound)) <= most);
  }
  if (query.l !== undefined) {
    keys.sort((a, b) => compareIndexed(indexed(a), indexed(b)) || compareKeys(a, b));
    keys = query.vf === 'r' ? keys.slice(-query.l) : keys.slice(0, query.l);
  }
  const selected = emptyBranch();
  for (const key of keys) selected[key] = childOf(node, key);
  return keys.length ? selected : null;
}
