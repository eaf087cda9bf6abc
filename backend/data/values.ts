export type Fields = Record<string, Value>;

/** A Firestore value as the protocol sends it. Exactly one of these keys is set, and names the type. */
export interface Value {
  nullValue?: null;
  booleanValue?: boolean;
  integerValue?: string | number;
  doubleValue?: number | string;
  timestampValue?: string;
  stringValue?: string;
  bytesValue?: string;
  referenceValue?: string;
  geoPointValue?: { latitude?: number; longitude?: number };
  arrayValue?: { values?: Value[] };
  mapValue?: { fields?: Fields };
}

export const isNumber = (value: Value | undefined): value is Value =>
  value?.integerValue !== undefined || value?.doubleValue !== undefined;
export const toNumber = (value: Value): number => Number(value.integerValue ?? value.doubleValue);
export const listOf = (value: Value | undefined): Value[] => value?.arrayValue?.values ?? [];
const fieldsOf = (value: Value | undefined): Fields => value?.mapValue?.fields ?? {};

/** Compares by code point, which is also the order of the UTF-8 bytes. */
function compareStrings(a: string, b: string): number {
  const shared = Math.min(a.length, b.length);
  for (let i = 0; i < shared; i++) {
    const x = a.charCodeAt(i);
    const y = b.charCodeAt(i);
    if (x === y) continue;
    const xIsHalf = x >= 0xd800 && x < 0xe000;
    const yIsHalf = y >= 0xd800 && y < 0xe000;
    if (xIsHalf === yIsHalf) return x - y;
    return xIsHalf ? 1 : -1;
  }
  return a.length - b.length;
}

/** NaN sorts before every other number. */
function compareNumbers(a: number, b: number): number {
  if (a === b) return 0;
  if (Number.isNaN(a)) return Number.isNaN(b) ? 0 : -1;
  return Number.isNaN(b) || a > b ? 1 : -1;
}

function compareLists<Item>(a: Item[], b: Item[], compare: (x: Item, y: Item) => number): number {
  const shared = Math.min(a.length, b.length);
  for (let i = 0; i < shared; i++) {
    const order = compare(a[i] as Item, b[i] as Item);
    if (order) return order;
  }
  return a.length - b.length;
}

export const comparePaths = (a: string, b: string): number => compareLists(a.split('/'), b.split('/'), compareStrings);

function fullTime(time: string): string {
  const [seconds = '', fraction = ''] = time.replace('Z', '').split('.');
  return `${seconds}.${fraction.padEnd(9, '0')}`;
}

const sortedEntries = (value: Value): [string, Value][] =>
  Object.entries(fieldsOf(value)).sort(([a], [b]) => compareStrings(a, b));

const text = (value: unknown): value is string => typeof value === 'string';
const object = (value: unknown): value is object => typeof value === 'object' && value !== null;

interface Type {
  names: (keyof Value)[];
  valid: (content: unknown) => boolean;
  compare: (a: Value, b: Value) => number;
}

/** In the order in which Firestore sorts values of different types. */
const TYPES: Type[] = [
  { names: ['nullValue'], valid: () => true, compare: () => 0 },
  {
    names: ['booleanValue'],
    valid: (content) => typeof content === 'boolean',
    compare: (a, b) => Number(a.booleanValue) - Number(b.booleanValue),
  },
  {
    names: ['integerValue', 'doubleValue'],
    valid: (content) =>
      typeof content === 'number' || (text(content) && (content === 'NaN' || !Number.isNaN(Number(content)))),
    compare: (a, b) => compareNumbers(toNumber(a), toNumber(b)),
  },
  {
    names: ['timestampValue'],
    valid: (content) => text(content) && !Number.isNaN(Date.parse(content)),
    compare: (a, b) => compareStrings(fullTime(a.timestampValue ?? ''), fullTime(b.timestampValue ?? '')),
  },
  { names: ['stringValue'], valid: text, compare: (a, b) => compareStrings(a.stringValue ?? '', b.stringValue ?? '') },
  {
    names: ['bytesValue'],
    valid: text,
    compare: (a, b) =>
      Buffer.compare(Buffer.from(a.bytesValue ?? '', 'base64'), Buffer.from(b.bytesValue ?? '', 'base64')),
  },
  {
    names: ['referenceValue'],
    valid: text,
    compare: (a, b) => comparePaths(a.referenceValue ?? '', b.referenceValue ?? ''),
  },
  {
    names: ['geoPointValue'],
    valid: object,
    compare: ({ geoPointValue: a = {} }, { geoPointValue: b = {} }) =>
      compareNumbers(a.latitude ?? 0, b.latitude ?? 0) || compareNumbers(a.longitude ?? 0, b.longitude ?? 0),
  },
  {
    names: ['arrayValue'],
    valid: (content) => object(content) && listOf({ arrayValue: content }).every(isValid),
    compare: (a, b) => compareLists(listOf(a), listOf(b), compareValues),
  },
  {
    names: ['mapValue'],
    valid: (content) => object(content) && areValid(fieldsOf({ mapValue: content })),
    compare: (a, b) =>
      compareLists(sortedEntries(a), sortedEntries(b), ([x, v], [y, w]) => compareStrings(x, y) || compareValues(v, w)),
  },
];

const RANKS = new Map<string, number>(TYPES.flatMap(({ names }, rank) => names.map((name) => [name, rank] as const)));
const rankOf = (value: Value): number => RANKS.get(Object.keys(value)[0] ?? '') ?? -1;

export const isSameType = (a: Value, b: Value): boolean => rankOf(a) === rankOf(b);

function isValid(value: Value): boolean {
  const [[name, content] = [''], ...more] = Object.entries(value);
  return more.length === 0 && (TYPES[RANKS.get(name) ?? -1]?.valid(content) ?? false);
}

export const areValid = (fields: Fields): boolean => Object.values(fields).every(isValid);

export function compareValues(a: Value, b: Value): number {
  const rank = rankOf(a);
  return rank - rankOf(b) || (TYPES[rank]?.compare(a, b) ?? 0);
}

export const equalValues = (a: Value, b: Value): boolean => compareValues(a, b) === 0;

export const equalFields = (a: Fields, b: Fields): boolean =>
  equalValues({ mapValue: { fields: a } }, { mapValue: { fields: b } });

/** The names in a field path such as  a.`b.c`.d  */
export function splitFieldPath(path: string): string[] {
  const names: string[] = [];
  let name = '';
  let quoted = false;
  for (let i = 0; i < path.length; i++) {
    const character = path.charAt(i);
    if (character === '\\') name += path.charAt(++i);
    else if (character === '`') quoted = !quoted;
    else if (character === '.' && !quoted) {
      names.push(name);
      name = '';
    } else name += character;
  }
  return [...names, name];
}

const own = (fields: Fields, name: string): Value | undefined =>
  Object.hasOwn(fields, name) ? fields[name] : undefined;

export function fieldAt(fields: Fields, [name = '', ...rest]: string[]): Value | undefined {
  const value = own(fields, name);
  return rest.length ? fieldAt(fieldsOf(value), rest) : value;
}

/** Returns a copy with one field set, or removed if `value` is undefined. */
export function withField(fields: Fields, [name = '', ...rest]: string[], value: Value | undefined): Fields {
  const copy = Object.assign(Object.create(null) as Fields, fields);
  const child = own(fields, name);
  if (rest.length === 0) {
    if (value) copy[name] = value;
    else delete copy[name];
  } else if (value || child?.mapValue) {
    copy[name] = { mapValue: { fields: withField(fieldsOf(child), rest, value) } };
  }
  return copy;
}
