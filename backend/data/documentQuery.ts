import type { Doc } from './document';
import {
  comparePaths,
  compareValues,
  equalValues,
  fieldAt,
  isNumber,
  isSameType,
  listOf,
  splitFieldPath,
  toNumber,
  type Value,
} from './values';

interface Field {
  fieldPath: string;
}

export interface Filter {
  compositeFilter?: { op: string; filters?: Filter[] };
  unaryFilter?: { op: string; field: Field };
  fieldFilter?: { op: string; field: Field; value: Value };
}

interface Order {
  field: Field;
  direction?: string;
}

interface Cursor {
  values?: Value[];
  before?: boolean;
}

export interface DocumentQuery {
  from?: { collectionId?: string; allDescendants?: boolean }[];
  where?: Filter;
  orderBy?: Order[];
  startAt?: Cursor;
  endAt?: Cursor;
  offset?: number;
  limit?: number | { value?: number };
}

const NAME = '__name__';

/** Returns the value of a field. `__name__` is the document's own name. */
export const fieldOf = (doc: Doc, path: string): Value | undefined =>
  path === NAME ? { referenceValue: doc.name } : fieldAt(doc.fields, splitFieldPath(path));

const isNull = (value: Value) => 'nullValue' in value;
const isNotANumber = (value: Value) => isNumber(value) && Number.isNaN(toNumber(value));

const UNARY: Record<string, (value: Value) => boolean> = {
  IS_NULL: isNull,
  IS_NOT_NULL: (value) => !isNull(value),
  IS_NAN: isNotANumber,
  IS_NOT_NAN: (value) => !isNotANumber(value) && !isNull(value),
};

/** Comparisons with null or NaN match nothing; only unary filters find them. */
const isBlank = (value: Value) => isNull(value) || isNotANumber(value);
const equals = (value: Value, operand: Value) => !isBlank(operand) && equalValues(value, operand);
const order = (value: Value, operand: Value) =>
  isBlank(operand) || isNotANumber(value) || !isSameType(value, operand) ? Number.NaN : compareValues(value, operand);

const FIELD: Record<string, (value: Value, operand: Value) => boolean> = {
  EQUAL: equals,
  NOT_EQUAL: (value, operand) => !isNull(value) && !equals(value, operand),
  LESS_THAN: (value, operand) => order(value, operand) < 0,
  LESS_THAN_OR_EQUAL: (value, operand) => order(value, operand) <= 0,
  GREATER_THAN: (value, operand) => order(value, operand) > 0,
  GREATER_THAN_OR_EQUAL: (value, operand) => order(value, operand) >= 0,
  IN: (value, operand) => listOf(operand).some((one) => equals(value, one)),
  NOT_IN: (value, operand) => !isNull(value) && !listOf(operand).some((one) => isNull(one) || equals(value, one)),
  ARRAY_CONTAINS: (value, operand) => listOf(value).some((one) => equals(one, operand)),
  ARRAY_CONTAINS_ANY: (value, operand) =>
    listOf(value).some((one) => listOf(operand).some((other) => equals(one, other))),
};

function operatorOf<Test>(operators: Record<string, Test>, name: string): Test {
  const test = Object.hasOwn(operators, name) ? operators[name] : undefined;
  if (!test) throw new Error(`Unknown operator ${name}`);
  return test;
}

function matches(doc: Doc, { compositeFilter, unaryFilter, fieldFilter }: Filter): boolean {
  if (compositeFilter) {
    const filters = compositeFilter.filters ?? [];
    const test = (filter: Filter) => matches(doc, filter);
    return compositeFilter.op === 'OR' ? filters.some(test) : filters.every(test);
  }
  if (unaryFilter) {
    const test = operatorOf(UNARY, unaryFilter.op);
    const value = fieldOf(doc, unaryFilter.field.fieldPath);
    return !!value && test(value);
  }
  if (!fieldFilter) throw new Error('A filter of an unknown kind');
  const test = operatorOf(FIELD, fieldFilter.op);
  const value = fieldOf(doc, fieldFilter.field.fieldPath);
  return !!value && test(value, fieldFilter.value);
}

const MAX_ALTERNATIVES = 30;

/** Number of simple queries that a filter expands to: the lengths of `in` lists multiply. */
function alternatives({ compositeFilter, fieldFilter }: Filter): number {
  if (compositeFilter) {
    const counts = (compositeFilter.filters ?? []).map(alternatives);
    return compositeFilter.op === 'OR'
      ? counts.reduce((all, count) => all + count, 0)
      : counts.reduce((all, count) => all * count, 1);
  }
  return fieldFilter && ['IN', 'ARRAY_CONTAINS_ANY'].includes(fieldFilter.op) ? listOf(fieldFilter.value).length : 1;
}

/**
 * Returns the sort order, with the document name as the last field. The SDK always sends that field, queries of the
 * back end may omit it.
 */
export function orderOf(query: DocumentQuery): Order[] {
  const given = query.orderBy ?? [];
  if (given.some(({ field }) => field.fieldPath === NAME)) return given;
  return [...given, { field: { fieldPath: NAME }, direction: given.at(-1)?.direction ?? 'ASCENDING' }];
}

function compareIn(by: Order, a: Value, b: Value): number {
  const result =
    by.field.fieldPath === NAME ? comparePaths(a.referenceValue ?? '', b.referenceValue ?? '') : compareValues(a, b);
  return by.direction === 'DESCENDING' ? -result : result;
}

/** Compares a document's sort values with a cursor, which may contain fewer values. */
function compareToCursor(values: Value[], orders: Order[], cursor: Cursor): number {
  for (const [i, bound] of (cursor.values ?? []).entries()) {
    const result = compareIn(orders[i] as Order, values[i] as Value, bound);
    if (result) return result;
  }
  return 0;
}

/** Returns the values to sort a document by, or undefined if the query doesn't match it. Ignores the limit. */
function sortValuesOf(doc: Doc, query: DocumentQuery, orders: Order[]): Value[] | undefined {
  if (query.where && !matches(doc, query.where)) return undefined;
  const values = orders.flatMap(({ field }) => fieldOf(doc, field.fieldPath) ?? []);
  if (values.length < orders.length) return undefined;
  if (query.startAt) {
    const start = compareToCursor(values, orders, query.startAt);
    if (query.startAt.before ? start < 0 : start <= 0) return undefined;
  }
  if (query.endAt) {
    const end = compareToCursor(values, orders, query.endAt);
    if (query.endAt.before ? end >= 0 : end > 0) return undefined;
  }
  return values;
}

export const matchesQuery = (doc: Doc, query: DocumentQuery, orders: Order[]): boolean =>
  !!sortValuesOf(doc, query, orders);

/** Whether a document sorts after another one; the query matches both. */
export function sortsAfter(doc: Doc, other: Doc, query: DocumentQuery, orders: Order[]): boolean {
  const [values, others] = [sortValuesOf(doc, query, orders), sortValuesOf(other, query, orders)];
  return !!values && !!others && compareSortValues(values, others, orders) > 0;
}

function compareSortValues(a: Value[], b: Value[], orders: Order[]): number {
  for (const [i, by] of orders.entries()) {
    const result = compareIn(by, a[i] as Value, b[i] as Value);
    if (result) return result;
  }
  return 0;
}

export const limitOf = ({ limit }: DocumentQuery): number =>
  (typeof limit === 'object' ? limit.value : limit) ?? Number.POSITIVE_INFINITY;

export function runQuery(docs: Iterable<Doc>, query: DocumentQuery): Doc[] {
  if (query.where && alternatives(query.where) > MAX_ALTERNATIVES)
    throw new Error(`A query may expand to ${MAX_ALTERNATIVES} alternatives at most`);
  const orders = orderOf(query);
  const found: { doc: Doc; values: Value[] }[] = [];
  for (const doc of docs) {
    const values = sortValuesOf(doc, query, orders);
    if (values) found.push({ doc, values });
  }
  found.sort((a, b) => compareSortValues(a.values, b.values, orders));
  const start = query.offset ?? 0;
  return found.slice(start, start + limitOf(query)).map(({ doc }) => doc);
}
