import { fieldOverrides, indexes } from '../../../firestore.indexes.json';
import { DocumentError } from '../../data/documentError';
import type { DocumentQuery, Filter } from '../../data/documentQuery';
import { reportMissingIndex } from '../missingIndexes';

/** A field as an index holds it: "date DESCENDING", "tags CONTAINS". */
type Part = string;

const partOf = ({ fieldPath, order, arrayConfig }: { fieldPath: string; order?: string; arrayConfig?: string }): Part =>
  `${fieldPath} ${order ?? arrayConfig}`;

/** The same as `firestore.indexes.json` has it. */
function fieldOf(part: Part) {
  const [fieldPath, how] = part.split(' ');
  return { fieldPath, [how === 'CONTAINS' ? 'arrayConfig' : 'order']: how };
}

/** What a query asks of indexes: they begin with its equal fields, in any order, and end with those that sort it. */
interface Need {
  collectionGroup: string;
  queryScope: string;
  equal: Part[];
  sort: Part[];
}

/** How an index holds a field whose value a filter names. */
const HOLDS: Record<string, string> = {
  EQUAL: 'ASCENDING',
  IN: 'ASCENDING',
  IS_NULL: 'ASCENDING',
  IS_NAN: 'ASCENDING',
  ARRAY_CONTAINS: 'CONTAINS',
  ARRAY_CONTAINS_ANY: 'CONTAINS',
};

/** The sides of an "or" count as if all had to be met: the app asks none. */
const filtersIn = ({ compositeFilter, fieldFilter, unaryFilter }: Filter): { op: string; path: string }[] => {
  const single = fieldFilter ?? unaryFilter;
  return single
    ? [{ op: single.op, path: single.field.fieldPath }]
    : (compositeFilter?.filters ?? []).flatMap(filtersIn);
};

function needOf({ from, where = {}, orderBy = [] }: DocumentQuery): Need {
  const equal = new Map<string, string>();
  const sort = new Map(orderBy.map(({ field, direction = 'ASCENDING' }) => [field.fieldPath, direction]));
  for (const { op, path } of filtersIn(where)) {
    if (HOLDS[op]) equal.set(path, HOLDS[op]);
    // Counts do not say that a range sorts as well.
    else if (!sort.has(path)) sort.set(path, 'ASCENDING');
  }
  for (const path of equal.keys()) sort.delete(path);
  // Every index ends with the names of the documents.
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

/** A single field has its indexes without a word in the file, as long as one collection is searched. */
function isAutomatic({ collectionGroup, queryScope }: Need, part: Part): boolean {
  const override = fieldOverrides.find(
    (one) => one.collectionGroup === collectionGroup && one.fieldPath === part.split(' ')[0],
  );
  if (!override) return queryScope === 'COLLECTION';
  const { fieldPath } = override;
  return override.indexes.some((index) => index.queryScope === queryScope && partOf({ fieldPath, ...index }) === part);
}

/** Several indexes that end alike answer together for what each of them begins with. */
function isServed(need: Need): boolean {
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

/** A field's own indexes; what the file says of the field takes their place. */
const AUTOMATIC = [
  { order: 'ASCENDING', queryScope: 'COLLECTION' },
  { order: 'DESCENDING', queryScope: 'COLLECTION' },
  { arrayConfig: 'CONTAINS', queryScope: 'COLLECTION' },
];

/** What the file lacks, as it has to stand there. */
function entryFor({ collectionGroup, queryScope, equal, sort }: Need): string {
  const fields = [...equal, ...sort].map(fieldOf);
  if (fields.length > 1) return `"indexes": ${JSON.stringify({ collectionGroup, queryScope, fields })}`;
  const [{ fieldPath, ...how } = {}] = fields;
  const override = { collectionGroup, fieldPath, indexes: [...AUTOMATIC, { ...how, queryScope }] };
  return `"fieldOverrides": ${JSON.stringify(override)}`;
}

/** The refusal of each kind of query; none where there are indexes for it. */
const refusals = new Map<string, string | undefined>();

/** Refuses what a real project could not answer. */
export function requireIndex(query: DocumentQuery): void {
  const need = needOf(query);
  const kind = JSON.stringify(need);
  if (!refusals.has(kind)) {
    const lacks = () =>
      `The query requires an index. Add it to firestore.indexes.json and start again. It goes under ${entryFor(need)}`;
    refusals.set(kind, isServed(need) ? undefined : lacks());
  }
  const refusal = refusals.get(kind);
  if (!refusal) return;
  reportMissingIndex(refusal);
  throw new DocumentError('FAILED_PRECONDITION', refusal);
}
