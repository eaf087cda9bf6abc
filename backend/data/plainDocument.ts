import { type Fields, type Value, withField } from './values';

const DOCUMENTS = /^projects\/[^/]+\/databases\/[^/]+\/documents\//;

/** Converts plain values to Firestore fields. Dates become timestamps, undefined values are omitted. */
export function toFields(values: object): Fields {
  const fields = Object.create(null) as Fields;
  for (const [name, value] of Object.entries(values)) if (value !== undefined) fields[name] = toValue(value);
  return fields;
}

/** Like `toFields`, but a key can be a dotted path. */
export const toFieldsAt = (values: object): Fields =>
  Object.entries(toFields(values)).reduce(
    (fields, [path, value]) => withField(fields, path.split('.'), value),
    Object.create(null) as Fields,
  );

export function toValue(value: unknown): Value {
  if (value === null) return { nullValue: null };
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'string') return { stringValue: value };
  if (typeof value === 'number')
    return Number.isSafeInteger(value) ? { integerValue: String(value) } : { doubleValue: toDouble(value) };
  if (value instanceof Date) return { timestampValue: value.toISOString() };
  if (value instanceof Uint8Array) return { bytesValue: Buffer.from(value).toString('base64') };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toValue) } };
  if (typeof value === 'object') return { mapValue: { fields: toFields(value) } };
  throw new Error(`A ${typeof value} cannot be stored in a document`);
}

const toDouble = (number: number) => (Number.isFinite(number) ? number : String(number));

/** Converts Firestore fields to plain values, as a copy. References become paths, timestamps dates. */
export const fromFields = (fields: Fields): Record<string, unknown> =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, fromValue(value)]));

function fromValue(value: Value): unknown {
  if (value.integerValue !== undefined || value.doubleValue !== undefined)
    return Number(value.integerValue ?? value.doubleValue);
  if (value.timestampValue !== undefined) return new Date(value.timestampValue);
  if (value.bytesValue !== undefined) return Buffer.from(value.bytesValue, 'base64');
  if (value.referenceValue !== undefined) return value.referenceValue.replace(DOCUMENTS, '');
  if (value.geoPointValue) return { latitude: 0, longitude: 0, ...value.geoPointValue };
  if (value.arrayValue) return (value.arrayValue.values ?? []).map(fromValue);
  if (value.mapValue) return fromFields(value.mapValue.fields ?? {});
  return value.stringValue ?? value.booleanValue ?? null;
}
