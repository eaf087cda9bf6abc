import type { Doc } from '../../data/document';
import { type DocumentQuery, limitOf, matchesQuery, orderOf, sortsAfter } from '../../data/documentQuery';
import { collectionOf, type DocumentCommit, type DocumentStore, isInQueryScope } from '../../data/documentStore';

/** A listener's request: for single documents, or for a query. */
export interface TargetRequest {
  targetId: number;
  documents?: { documents?: string[] };
  query?: { parent: string; structuredQuery: DocumentQuery };
  resumeToken?: string;
  readTime?: string;
}

/** A document that was added, changed or removed from the result. A removed one can still exist. */
export interface TargetChange {
  name: string;
  doc?: Doc;
  left: boolean;
}

/** A listener's query, with the version of each document that was last sent. */
export class Target {
  readonly id: number;
  private readonly sent = new Map<string, number>();
  /** The last document of a limited query. */
  private last?: Doc;

  constructor(
    private readonly request: TargetRequest,
    private readonly documents: DocumentStore,
  ) {
    this.id = request.targetId;
  }

  private get names(): string[] | undefined {
    return this.request.documents?.documents;
  }

  /** Returns the full result, which is sent first. */
  start(): { found: Doc[]; missing: string[] } {
    const found = this.current();
    for (const { name, updated } of found) this.sent.set(name, updated);
    this.last = found.at(-1);
    return { found, missing: (this.names ?? []).filter((name) => !this.sent.has(name)) };
  }

  private current(): Doc[] {
    const { names, request } = this;
    if (names) return names.flatMap((name) => this.documents.get(name) ?? []);
    return request.query ? this.documents.query(request.query.parent, request.query.structuredQuery) : [];
  }

  changes({ changes }: DocumentCommit): TargetChange[] {
    const { names } = this;
    if (names) {
      return changes
        .filter(({ name }) => names.includes(name))
        .map(({ name, after }) => ({ name, doc: after, left: !after }));
    }
    return this.request.query ? this.queryChanges(changes, this.request.query) : [];
  }

  private queryChanges(
    changes: DocumentCommit['changes'],
    { parent, structuredQuery: query }: NonNullable<TargetRequest['query']>,
  ): TargetChange[] {
    const touched = changes.filter(({ name }) => isInQueryScope(collectionOf(name), parent, query));
    if (touched.length === 0) return [];
    const orders = orderOf(query);
    if (query.limit) {
      // When a document leaves a limited query, another one takes its place: only running the query again shows which.
      if (!touched.some(({ name, after }) => this.sent.has(name) || this.entersLimit(after, query, orders))) return [];
      const now = this.current();
      this.last = now.at(-1);
      return this.compare(new Map(now.map((doc) => [doc.name, doc])));
    }
    return touched.flatMap(({ name, after }) =>
      this.update(name, after && matchesQuery(after, query, orders) ? after : undefined),
    );
  }

  /** Whether a new document belongs to the limited result: it sorts before the last one, or the result is not full. */
  private entersLimit(doc: Doc | undefined, query: DocumentQuery, orders: ReturnType<typeof orderOf>): boolean {
    if (!doc || !matchesQuery(doc, query, orders)) return false;
    const isFull = this.last && !query.offset && this.sent.size >= limitOf(query);
    return !(isFull && this.last && sortsAfter(doc, this.last, query, orders));
  }

  private compare(now: Map<string, Doc>): TargetChange[] {
    const left = [...this.sent.keys()].filter((name) => !now.has(name));
    return [
      ...left.flatMap((name) => this.update(name, undefined)),
      ...[...now].flatMap(([name, doc]) => this.update(name, doc)),
    ];
  }

  private update(name: string, doc: Doc | undefined): TargetChange[] {
    if (!doc) return this.sent.delete(name) ? [{ name, doc: this.documents.get(name), left: true }] : [];
    if (this.sent.get(name) === doc.updated) return [];
    this.sent.set(name, doc.updated);
    return [{ name, doc, left: false }];
  }
}
