import { type Node, nodeAt, splitPath, toNode, withNode } from './tree';
import { Watchers } from './watchers';

interface TreeWrite {
  path: string[];
  node: Node;
}

export interface TreeCommit {
  before: Node;
  after: Node;
  writes: TreeWrite[];
}

/** The Realtime Database of one data set. */
export class TreeStore {
  root: Node = null;
  readonly watchers = new Watchers<TreeCommit>();
  /** Nobody sees the tree yet: long branches fill up much quicker when they are changed in place. */
  private isFilling = true;
  /** Stores a commit on disk before anybody sees it. */
  persist?: (writes: TreeWrite[]) => void;

  constructor(private readonly now: () => number) {}

  at(path: string[]): Node {
    return nodeAt(this.root, path);
  }

  /** Puts a finished node in its place. */
  place(path: string[], node: Node): void {
    this.root = withNode(this.root, path, node, this.isFilling);
  }

  /** From now on others may hold on to what they have seen. */
  open(): void {
    this.isFilling = false;
  }

  /** Applies all writes as one step. `check` sees the tree as they would leave it, and throws to refuse them. */
  commit(changes: { path: string[]; value: unknown }[], check?: (after: Node) => void): void {
    const before = this.root;
    const now = this.now();
    const writes: TreeWrite[] = [];
    const copied = new Set<Node>();
    let after = before;
    for (const { path, value } of changes) {
      const node = toNode(value, nodeAt(after, path), now);
      after = withNode(after, path, node, this.isFilling, copied);
      writes.push({ path, node });
    }
    check?.(after);
    if (after === before) return;
    this.persist?.(writes);
    this.root = after;
    this.watchers.emit({ before, after, writes });
  }
}

/** The changes of an update: its keys may themselves be paths. */
export const changesBelow = (path: string, values: object) =>
  Object.entries(values).map(([key, value]: [string, unknown]) => ({
    path: [...splitPath(path), ...splitPath(key)],
    value,
  }));
