const isName = (step: string) => step.startsWith('{');

/** Whether a path matches a pattern such as "users/{key}/coin". */
export const matchPath = (pattern: string[], path: string[]): boolean =>
  pattern.length === path.length && pattern.every((step, i) => isName(step) || step === path[i]);

/** Returns the path's values for the pattern's {names}. */
export const bind = (pattern: string[], path: string[]): Record<string, string> =>
  Object.fromEntries(pattern.flatMap((step, i) => (isName(step) ? [[step.slice(1, -1), path[i] ?? '']] : [])));
