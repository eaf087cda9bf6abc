import type { Clock } from './clock';
import { Collection } from './collection';
import type { Doc } from './document';
import { DocumentError } from './documentError';
import { type DocumentQuery, runQuery } from './documentQuery';
import { checkSize } from './documentSize';
import { checkPrecondition, type DocumentWrite, transformedFields, updatedFields } from './documentWrite';
import type { Value } from './values';
import { advanceVersion, formatVersion, nextVersion } from './version';
import { Watchers } from './watchers';

interface DocumentChange {
  name: string;
  before?: Doc;
  after?: Doc;
}

export interface DocumentCommit {
  version: number;
  changes: DocumentChange[];
}

interface WriteResult {
  updateTime?: string;
  transformResults?: Value[];
}

export const collectionOf = (name: string): string => name.slice(0, name.lastIndexOf('/'));

/** Whether documents of this collection can belong to the query. */
export function isInQueryScope(collection: string, parent: string, { from }: DocumentQuery): boolean {
  const { collectionId, allDescendants } = from?.[0] ?? {};
  if (!allDescendants) return collection === `${parent}/${collectionId}`;
  return collection.startsWith(`${parent}/`) && (!collectionId || collection.endsWith(`/${collectionId}`));
}

/** The Firestore documents of one data set, grouped by collection. */
export class DocumentStore {
  readonly watchers = new Watchers<DocumentCommit>();
  /** Writes a commit to the log on disk, before it is applied. */
  persist?: (changes: DocumentChange[]) => void;
  private readonly collections = new Map<string, Collection>();
  /** Query results, cached until the next write: after one, many clients repeat the same query. */
  private readonly results = new Map<string, Doc[]>();

  constructor(
    /** Prefix of all document names. */
    readonly root: string,
    private readonly clock: Clock,
  ) {}

  get(name: string): Doc | undefined {
    return this.collections.get(collectionOf(name))?.get(name);
  }

  *all(): Iterable<Doc> {
    for (const docs of this.collections.values()) yield* docs.all();
  }

  /** Stores a document, or removes it if `doc` is undefined, without logging or notifying. */
  place(name: string, doc: Doc | undefined): void {
    this.results.clear();
    const collection = collectionOf(name);
    const docs = this.collections.get(collection) ?? new Collection();
    docs.place(name, doc);
    if (doc) advanceVersion(doc.updated);
    if (docs.size) this.collections.set(collection, docs);
    else this.collections.delete(collection);
  }

  query(parent: string, query: DocumentQuery): Doc[] {
    const key = `${parent} ${JSON.stringify(query)}`;
    const result = this.results.get(key) ?? runQuery(this.candidates(parent, query), query);
    this.results.set(key, result);
    return result;
  }

  private *candidates(parent: string, query: DocumentQuery): Iterable<Doc> {
    const { collectionId, allDescendants } = query.from?.[0] ?? {};
    if (!allDescendants) {
      yield* this.collections.get(`${parent}/${collectionId}`)?.candidates(query.where) ?? [];
      return;
    }
    for (const [collection, docs] of this.collections) if (isInQueryScope(collection, parent, query)) yield* docs.all();
  }

  /** Applies all writes, or none if one of them fails. */
  commit(writes: DocumentWrite[]): { version: number; results: WriteResult[] } {
    const version = nextVersion();
    const staged = new Map<string, Doc | undefined>();
    const results = writes.map((write) => this.stage(write, version, staged));
    const changes = [...staged]
      .map(([name, after]) => ({ name, before: this.get(name), after }))
      .filter(({ before, after }) => before ?? after);
    if (changes.length) {
      this.persist?.(changes);
      for (const { name, after } of changes) this.place(name, after);
      this.watchers.emit({ version, changes });
    }
    return { version, results };
  }

  private stage(write: DocumentWrite, version: number, staged: Map<string, Doc | undefined>): WriteResult {
    const name = this.checkedName(write.update?.name ?? write.delete ?? write.verify);
    const before = staged.has(name) ? staged.get(name) : this.get(name);
    checkPrecondition(name, before, write.currentDocument);
    if (write.verify) return { updateTime: formatVersion(before?.updated ?? version) };
    if (write.delete) {
      staged.set(name, undefined);
      return {};
    }
    const time = formatVersion(version + this.clock.shift * 1000);
    const { fields, results } = transformedFields(
      updatedFields(before?.fields ?? {}, write),
      write.updateTransforms ?? [],
      time,
    );
    checkSize(name, fields);
    staged.set(name, { name, fields, created: before?.created ?? version, updated: version });
    return { updateTime: formatVersion(version), ...(results.length && { transformResults: results }) };
  }

  private checkedName(name: string | undefined): string {
    const path = name?.startsWith(`${this.root}/`) ? name.slice(this.root.length + 1).split('/') : [];
    if (!name || path.length === 0 || path.length % 2 || path.includes('')) {
      throw new DocumentError('INVALID_ARGUMENT', `Not a document of this data set: ${name}`);
    }
    return name;
  }
}
