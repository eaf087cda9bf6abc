import { createHash } from 'node:crypto';

export type Branch = { [key: string]: Node };
/** A node of the Realtime Database. Empty branches don't exist; null means "no data". */
export type Node = string | number | boolean | Branch | null;

export const isBranch = (node: unknown): node is Branch => typeof node === 'object' && node !== null;
export const isPrefix = (start: string[], path: string[]): boolean =>
  start.length <= path.length && start.every((key, i) => key === path[i]);
export const emptyBranch = (): Branch => Object.create(null) as Branch;

const NOT_IN_KEYS = /[.#$/[\]\p{Cc}]/u;

export function splitPath(path: string): string[] {
  const keys = path.split('/').filter(Boolean);
  const bad = keys.find((key) => NOT_IN_KEYS.test(key));
  if (bad !== undefined)
    throw new Error(`A key may not contain . # $ [ ] or control characters: ${JSON.stringify(bad)}`);
  return keys;
}

export const childOf = (node: Node, key: string): Node =>
  isBranch(node) && Object.hasOwn(node, key) ? (node[key] as Node) : null;

export const nodeAt = (root: Node, path: string[]): Node => path.reduce(childOf, root);

/**
 * Returns the tree with another node at the path. Copies only the branches along the path and shares the rest, so the
 * old root stays a valid snapshot. `inPlace` changes branches without copying, for a tree of which no snapshot exists.
 * So are branches in `copied`, which belong to the same commit: a branch with many changes is copied once.
 */
export function withNode(root: Node, path: string[], node: Node, inPlace = false, copied?: Set<Node>): Node {
  const [key, ...rest] = path;
  if (key === undefined) return node;
  const old = childOf(root, key);
  const child = withNode(old, rest, node, inPlace, copied);
  if (child === old) return root;
  const isOwn = inPlace || copied?.has(root);
  const branch = isOwn && isBranch(root) ? root : Object.assign(emptyBranch(), isBranch(root) ? root : undefined);
  copied?.add(branch);
  if (child !== null) {
    branch[key] = child;
    return branch;
  }
  delete branch[key];
  return Object.keys(branch).length ? branch : null;
}

/**
 * Converts a sent value to a node: arrays become branches, nulls are omitted, server values are computed. An unchanged
 * branch stays the same object, so that it doesn't count as a change.
 */
export function toNode(sent: unknown, stored: Node, now: number): Node {
  if (sent === null || sent === undefined) return null;
  if (typeof sent === 'string' || typeof sent === 'number' || typeof sent === 'boolean') return sent;
  if (typeof sent !== 'object') throw new Error(`A ${typeof sent} cannot be stored`);
  if ('.value' in sent) return toNode(sent['.value'], stored, now);
  if ('.sv' in sent) return serverValue(sent['.sv'], stored, now);
  const branch = emptyBranch();
  for (const [key, value] of Object.entries(sent)) {
    if (key === '.priority') continue;
    if (!key || NOT_IN_KEYS.test(key))
      throw new Error(`A key may not be empty or contain . # $ / [ ]: ${JSON.stringify(key)}`);
    const node = toNode(value, childOf(stored, key), now);
    if (node !== null) branch[key] = node;
  }
  const keys = Object.keys(branch);
  if (keys.length === 0) return null;
  const isStored = isBranch(stored) && Object.keys(stored).length === keys.length;
  return isStored && keys.every((key) => branch[key] === stored[key]) ? stored : branch;
}

function serverValue(placeholder: unknown, stored: Node, now: number): number {
  if (placeholder === 'timestamp') return now;
  const step = isBranch(placeholder) ? placeholder.increment : undefined;
  if (typeof step !== 'number') throw new Error('Unknown server value');
  return typeof stored === 'number' ? stored + step : step;
}

const WHOLE = /^(0|[1-9]\d*)$/;

/**
 * Converts a node to a plain value, as a copy. Branches with mostly consecutive numeric keys become arrays, as in the
 * client SDK.
 */
export function fromNode(node: Node): unknown {
  if (!isBranch(node)) return node;
  const keys = Object.keys(node);
  const isList = keys.every((key) => WHOLE.test(key)) && Math.max(...keys.map(Number)) < 2 * keys.length;
  if (!isList) return Object.fromEntries(keys.map((key) => [key, fromNode(node[key] as Node)]));
  const list: unknown[] = [];
  for (const key of keys) list[Number(key)] = fromNode(node[key] as Node);
  return list;
}

const INTEGER = /^-?0*\d{1,10}$/;

function asInteger(key: string): number | undefined {
  const number = INTEGER.test(key) ? Number(key) : Number.NaN;
  return number >= -2147483648 && number <= 2147483647 ? number : undefined;
}

/** Sorts 32-bit integers first, by number, and all other keys after them, as text. */
export function compareKeys(a: string, b: string): number {
  if (a === b) return 0;
  const x = asInteger(a);
  const y = asInteger(b);
  if (x !== undefined && y !== undefined) return x - y || a.length - b.length;
  if (x !== undefined) return -1;
  if (y !== undefined) return 1;
  return a < b ? -1 : 1;
}

/** The hash that clients send with a write or a listener, to show which value they have. */
export function hashOf(node: Node): string {
  if (node === null) return '';
  const text = isBranch(node)
    ? Object.keys(node)
        .sort(compareKeys)
        .map((key) => `:${key}:${hashOf(node[key] as Node)}`)
        .join('')
    : `${typeof node}:${typeof node === 'number' ? doubleAsHex(node) : node}`;
  return createHash('sha1').update(text, 'utf8').digest('base64');
}

function doubleAsHex(number: number): string {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(number);
  return bytes.toString('hex');
}
