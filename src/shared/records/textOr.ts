/** The first value that is a text, which may be stored as a number; anything else counts as absent, as does an empty one. */
export function textOr<F>(fallback: F, ...values: unknown[]): string | F {
  const isGiven = (value: unknown): value is string | number =>
    (typeof value === 'string' && value !== '') || typeof value === 'number';
  const given = values.find(isGiven);
  return given === undefined ? fallback : String(given);
}
