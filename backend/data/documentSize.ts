import { DocumentError } from './documentError';
import { type Fields, listOf, type Value } from './values';

const MEGABYTE = 1 << 20;

const sum = (sizes: number[]) => sizes.reduce((all, size) => all + size, 0);
const textSize = (text: string) => Buffer.byteLength(text) + 1;

function valueSize(value: Value): number {
  if (value.stringValue !== undefined) return textSize(value.stringValue);
  if (value.arrayValue) return sum(listOf(value).map(valueSize));
  if (value.mapValue) return fieldsSize(value.mapValue.fields ?? {});
  return 'booleanValue' in value || 'nullValue' in value ? 1 : 8;
}

const fieldsSize = (fields: Fields): number =>
  sum(Object.entries(fields).map(([name, value]) => textSize(name) + valueSize(value)));

/** Throws if a document exceeds Firestore's limit of 1 MB, as one with a growing list eventually does. */
export function checkSize(name: string, fields: Fields): void {
  const size = fieldsSize(fields);
  if (size > MEGABYTE) {
    const text = `${name} cannot be written: its ${size} bytes are more than the ${MEGABYTE} that a document may have`;
    throw new DocumentError('INVALID_ARGUMENT', text);
  }
}
