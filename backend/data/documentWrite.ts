import type { Doc } from './document';
import { DocumentError } from './documentError';
import {
  areValid,
  compareValues,
  equalValues,
  type Fields,
  fieldAt,
  isNumber,
  listOf,
  splitFieldPath,
  toNumber,
  type Value,
  withField,
} from './values';
import { parseVersion } from './version';

interface Transform {
  fieldPath: string;
  setToServerValue?: string;
  increment?: Value;
  minimum?: Value;
  maximum?: Value;
  appendMissingElements?: { values?: Value[] };
  removeAllFromArray?: { values?: Value[] };
}

export interface DocumentWrite {
  update?: { name: string; fields?: Fields };
  updateMask?: { fieldPaths?: string[] };
  updateTransforms?: Transform[];
  delete?: string;
  verify?: string;
  currentDocument?: { exists?: boolean; updateTime?: string };
}

export function checkPrecondition(
  name: string,
  doc: Doc | undefined,
  condition: DocumentWrite['currentDocument'],
): void {
  if (condition?.exists === true && !doc) throw new DocumentError('NOT_FOUND', `No document to update: ${name}`);
  if (condition?.exists === false && doc) throw new DocumentError('ALREADY_EXISTS', `Document already exists: ${name}`);
  if (condition?.updateTime && doc?.updated !== parseVersion(condition.updateTime)) {
    throw new DocumentError('FAILED_PRECONDITION', `The stored version is not the required one: ${name}`);
  }
}

/**
 * Returns the fields after a write. Without a mask the sent fields replace all; with one, each path in it is set, or
 * deleted if no value was sent.
 */
export function updatedFields(stored: Fields, { update, updateMask }: DocumentWrite): Fields {
  const sent = update?.fields ?? {};
  if (!areValid(sent))
    throw new DocumentError('INVALID_ARGUMENT', `Not a value: ${JSON.stringify(sent).slice(0, 200)}`);
  if (!updateMask) return sent;
  return (updateMask.fieldPaths ?? [])
    .map(splitFieldPath)
    .reduce((fields, path) => withField(fields, path, fieldAt(sent, path)), stored);
}

/** Returns the fields after the transforms, and the result of each transform. */
export function transformedFields(
  stored: Fields,
  transforms: Transform[],
  time: string,
): { fields: Fields; results: Value[] } {
  let fields = stored;
  const results = transforms.map((transform) => {
    const path = splitFieldPath(transform.fieldPath);
    const value = transformed(fieldAt(fields, path), transform, time);
    fields = withField(fields, path, value);
    return value.arrayValue ? { nullValue: null } : value;
  });
  return { fields, results };
}

function transformed(current: Value | undefined, transform: Transform, time: string): Value {
  const { setToServerValue, appendMissingElements, removeAllFromArray, increment, minimum, maximum } = transform;
  if (setToServerValue) return { timestampValue: time };
  if (appendMissingElements)
    return { arrayValue: { values: joined(listOf(current), appendMissingElements.values ?? []) } };
  if (removeAllFromArray) {
    const gone = removeAllFromArray.values ?? [];
    return { arrayValue: { values: listOf(current).filter((value) => !gone.some((one) => equalValues(one, value))) } };
  }
  const operand = increment ?? minimum ?? maximum;
  if (!isNumber(operand)) throw new DocumentError('INVALID_ARGUMENT', 'Unknown field transform');
  if (!isNumber(current)) return operand;
  if (increment) return sum(current, operand);
  const currentIsLower = compareValues(current, operand) <= 0;
  return currentIsLower === !!minimum ? current : operand;
}

const joined = (list: Value[], added: Value[]): Value[] =>
  added.reduce((all, value) => (all.some((one) => equalValues(one, value)) ? all : [...all, value]), list);

function sum(a: Value, b: Value): Value {
  const total = toNumber(a) + toNumber(b);
  const whole = a.integerValue !== undefined && b.integerValue !== undefined;
  return whole ? { integerValue: String(total) } : { doubleValue: total };
}
