/** Returns the first value that is a number, or a text that contains one. Returns the fallback if there is none. */
export function numberOr<F>(fallback: F, ...values: unknown[]): number | F {
  const given = values.find(
    (value) => value !== null && value !== undefined && value !== '' && Number.isFinite(Number(value)),
  );
  return given === undefined ? fallback : Number(given);
}
