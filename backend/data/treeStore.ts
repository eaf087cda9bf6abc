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
  /**
   * True until `open` is called. Until then no snapshots exist, so branches are changed in place, which is much faster.
   */
  private isFilling = true;
  /** Writes a commit to the log on disk, before it is applied. */
  persist?: (writes: TreeWrite[]) => void;

  constructor(private readonly now: () => number) {}

  at(path: string[]): Node {
    return nodeAt(this.root, path);
  }

  /** Stores a node, without logging or notifying. */
  place(path: string[], node: Node): void {
    this.root = withNode(this.root, path, node, this.isFilling);
  }

  /** From now on changed branches are copied, so that snapshots stay valid. */
  open(): void {
    this.isFilling = false;
  }

  /** Applies all writes in one commit. `check` gets the resulting tree, and throws to reject the commit. */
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

/** Converts the values of an update, whose keys can be paths, to changes. */
export const changesBelow = (path: string, values: object) =>
  Object.entries(values).map(([key, value]: [string, unknown]) => ({
    path: [...splitPath(path), ...splitPath(key)],
    value,
  }));
