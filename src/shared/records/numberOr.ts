/** The first value that is a number, which may be stored as text; anything else counts as absent. */
export function numberOr<F>(fallback: F, ...values: unknown[]): number | F {
  const given = values.find(
    (value) => value !== null && value !== undefined && value !== '' && Number.isFinite(Number(value)),
  );
  return given === undefined ? fallback : Number(given);
}
