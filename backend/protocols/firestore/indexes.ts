import { fieldOverrides, indexes } from '../../../firestore.indexes.json';
import { DocumentError } from '../../data/documentError';
import type { DocumentQuery, Filter } from '../../data/documentQuery';
import { reportRejection } from '../rejections';

/** A field of an index, such as "date DESCENDING" or "tags CONTAINS". */
type Part = string;

const partOf = ({ fieldPath, order, arrayConfig }: { fieldPath: string; order?: string; arrayConfig?: string }): Part =>
  `${fieldPath} ${order ?? arrayConfig}`;

/** Converts a part to the format of `firestore.indexes.json`. */
function fieldOf(part: Part) {
  const [fieldPath, how] = part.split(' ');
  return { fieldPath, [how === 'CONTAINS' ? 'arrayConfig' : 'order']: how };
}

/** The index that a query needs: first the fields compared for equality, in any order, then those that it sorts by. */
interface IndexNeed {
  collectionGroup: string;
  queryScope: string;
  equal: Part[];
  sort: Part[];
}

/** How an index contains a field that is compared by one of these operators. */
const HOLDS: Record<string, string> = {
  EQUAL: 'ASCENDING',
  IN: 'ASCENDING',
  IS_NULL: 'ASCENDING',
  IS_NAN: 'ASCENDING',
  ARRAY_CONTAINS: 'CONTAINS',
  ARRAY_CONTAINS_ANY: 'CONTAINS',
};

/** Lists all filters. Those of an OR are treated like those of an AND: the app has no OR queries. */
const filtersIn = ({ compositeFilter, fieldFilter, unaryFilter }: Filter): { op: string; path: string }[] => {
  const single = fieldFilter ?? unaryFilter;
  return single
    ? [{ op: single.op, path: single.field.fieldPath }]
    : (compositeFilter?.filters ?? []).flatMap(filtersIn);
};

function needOf({ from, where = {}, orderBy = [] }: DocumentQuery): IndexNeed {
  const equal = new Map<string, string>();
  const sort = new Map(orderBy.map(({ field, direction = 'ASCENDING' }) => [field.fieldPath, direction]));
  for (const { op, path } of filtersIn(where)) {
    if (HOLDS[op]) equal.set(path, HOLDS[op]);
    // A range filter also sorts by its field, but a count request doesn't contain that order.
    else if (!sort.has(path)) sort.set(path, 'ASCENDING');
  }
  for (const path of equal.keys()) sort.delete(path);
  // Every index ends with the document name.
  for (const fields of [equal, sort]) fields.delete('__name__');
  const partsOf = (fields: Map<string, string>): Part[] => [...fields].map((field) => field.join(' '));
  const { collectionId = '', allDescendants } = from?.[0] ?? {};
  return {
    collectionGroup: collectionId,
    queryScope: allDescendants ? 'COLLECTION_GROUP' : 'COLLECTION',
    equal: partsOf(equal),
    sort: partsOf(sort),
  };
}

/** Single-field indexes exist automatically, but only for queries on one collection. */
function isAutomatic({ collectionGroup, queryScope }: IndexNeed, part: Part): boolean {
  const override = fieldOverrides.find(
    (one) => one.collectionGroup === collectionGroup && one.fieldPath === part.split(' ')[0],
  );
  if (!override) return queryScope === 'COLLECTION';
  const { fieldPath } = override;
  return override.indexes.some((index) => index.queryScope === queryScope && partOf({ fieldPath, ...index }) === part);
}

/** Whether the existing indexes are sufficient. Firestore can merge several if they end with the same sort fields. */
function isServed(need: IndexNeed): boolean {
  const { collectionGroup, queryScope, equal, sort } = need;
  const wanted = [...equal, ...sort];
  const composite = indexes.filter((one) => one.collectionGroup === collectionGroup && one.queryScope === queryScope);
  const single = wanted.filter((part) => isAutomatic(need, part)).map((part) => [part]);
  const useful = [...composite.map(({ fields }) => fields.map(partOf)), ...single].filter((parts) => {
    const end = parts.length - sort.length;
    return parts.slice(0, end).every((part) => equal.includes(part)) && parts.slice(end).join() === sort.join();
  });
  return wanted.every((part) => useful.some((parts) => parts.includes(part)));
}

/** The automatic indexes of a field. An entry in `fieldOverrides` replaces them, so it has to repeat them. */
const AUTOMATIC = [
  { order: 'ASCENDING', queryScope: 'COLLECTION' },
  { order: 'DESCENDING', queryScope: 'COLLECTION' },
  { arrayConfig: 'CONTAINS', queryScope: 'COLLECTION' },
];

/** The missing entry for `firestore.indexes.json`. */
function entryFor({ collectionGroup, queryScope, equal, sort }: IndexNeed): string {
  const fields = [...equal, ...sort].map(fieldOf);
  if (fields.length > 1) return `"indexes": ${JSON.stringify({ collectionGroup, queryScope, fields })}`;
  const [{ fieldPath, ...how } = {}] = fields;
  const override = { collectionGroup, fieldPath, indexes: [...AUTOMATIC, { ...how, queryScope }] };
  return `"fieldOverrides": ${JSON.stringify(override)}`;
}

/** Error message by kind of query; undefined if an index exists. */
const errors = new Map<string, string | undefined>();

/** Throws if a real project would reject the query because an index is missing. */
export function requireIndex(query: DocumentQuery): void {
  const need = needOf(query);
  const kind = JSON.stringify(need);
  if (!errors.has(kind)) {
    const missing = () =>
      `The query requires an index. Add it to firestore.indexes.json and restart the server. Its place is ${entryFor(need)}`;
    errors.set(kind, isServed(need) ? undefined : missing());
  }
  const message = errors.get(kind);
  if (!message) return;
  reportRejection(message);
  throw new DocumentError('FAILED_PRECONDITION', message);
}
