/** The type of a field in a stored row, and the value that a new row gets if none is given. */
export interface Field<T> {
  readonly fallback?: T;
  /** For required fields: the value in rows of earlier versions that lack the field. */
  readonly blank?: T;
  accepts(value: unknown): boolean;
}

const isText = (value: unknown) => typeof value === 'string';
const isNumber = (value: unknown) => typeof value === 'number' && Number.isFinite(value);

export const text: Field<string> = { blank: '', accepts: isText };
export const optionalText: Field<string | null> = {
  fallback: null,
  accepts: (value) => value === null || isText(value),
};
export const integer: Field<number> = { blank: 0, accepts: Number.isInteger };
export const count = (fallback = 0): Field<number> => ({ fallback, accepts: Number.isInteger });
export const real: Field<number> = { fallback: 0, accepts: isNumber };
export const flag = (fallback: boolean): Field<boolean> => ({
  fallback,
  accepts: (value) => typeof value === 'boolean',
});
