import type { Doc } from './document';
import { type Filter, fieldOf } from './documentQuery';

type Docs = Map<string, Doc>;

/** The string values that a filter requires, by field. */
function textsIn({ compositeFilter, fieldFilter }: Filter): [fieldPath: string, text: string][] {
  if (compositeFilter) return compositeFilter.op === 'AND' ? (compositeFilter.filters ?? []).flatMap(textsIn) : [];
  const { op, field, value } = fieldFilter ?? {};
  return op === 'EQUAL' && field && value?.stringValue !== undefined ? [[field.fieldPath, value.stringValue]] : [];
}

/** The documents of one collection. A field is indexed once a query compares it with a string. */
export class Collection {
  private readonly docs: Docs = new Map();
  /** By field path, then by the string in that field. */
  private readonly indexes = new Map<string, Map<string, Docs>>();

  get size(): number {
    return this.docs.size;
  }

  get(name: string): Doc | undefined {
    return this.docs.get(name);
  }

  all(): Iterable<Doc> {
    return this.docs.values();
  }

  /** Stores a document, or removes it if `doc` is undefined. */
  place(name: string, doc: Doc | undefined): void {
    const before = this.docs.get(name);
    if (doc) this.docs.set(name, doc);
    else this.docs.delete(name);
    for (const [path, index] of this.indexes) {
      if (before) index.get(fieldOf(before, path)?.stringValue ?? '')?.delete(name);
      if (doc) add(index, path, doc);
    }
  }

  /** Returns all documents that can match a filter, and possibly others. */
  candidates(where: Filter | undefined): Iterable<Doc> {
    let fewest = this.docs;
    for (const [path, text] of where ? textsIn(where) : []) {
      const found = this.indexOf(path).get(text);
      if (!found) return [];
      if (found.size < fewest.size) fewest = found;
    }
    return fewest.values();
  }

  private indexOf(path: string): Map<string, Docs> {
    const existing = this.indexes.get(path);
    if (existing) return existing;
    const index = new Map<string, Docs>();
    for (const doc of this.docs.values()) add(index, path, doc);
    this.indexes.set(path, index);
    return index;
  }
}

function add(index: Map<string, Docs>, path: string, doc: Doc): void {
  const text = fieldOf(doc, path)?.stringValue;
  if (text === undefined) return;
  const docs = index.get(text);
  if (docs) docs.set(doc.name, doc);
  else index.set(text, new Map([[doc.name, doc]]));
}
