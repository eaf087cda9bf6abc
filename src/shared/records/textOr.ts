/** Returns the first value that is a non-empty text, or a number as text. Returns the fallback if there is none. */
export function textOr<F>(fallback: F, ...values: unknown[]): string | F {
  const isGiven = (value: unknown): value is string | number =>
    (typeof value === 'string' && value !== '') || typeof value === 'number';
  const given = values.find(isGiven);
  return given === undefined ? fallback : String(given);
}
