// Quoted texts are matched first, so that what looks like a key inside them stays as it is.
const textOrBareKey = /"(?:[^"\\]|\\.)*"|([{,]\s*)([^"]+?)(\s*:)/gs;

const withQuotedKeys = (json: string) =>
  json.replace(textOrBareKey, (found, before?: string, key?: string, after?: string) =>
    key === undefined ? found : `${before}"${key}"${after}`,
  );

/** Parses the JSON of a language model, whose keys may lack quotes. Throws if it is no JSON. */
// oxlint-disable-next-line typescript/no-explicit-any -- the prompt decides the form
export function parseAnswer(answer: string): any {
  try {
    return JSON.parse(answer);
  } catch {
    return JSON.parse(withQuotedKeys(answer));
  }
}

export function withLowerCaseKeys(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withLowerCaseKeys);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key.toLowerCase(), withLowerCaseKeys(inner)]));
}
