import type { CoreValue } from '#/shared/company';

/** Returns the chosen values, in the company's order. */
export const chosenValues = (values: readonly CoreValue[], keys: readonly string[]): CoreValue[] =>
  values.filter(({ key }) => keys.includes(key));

export const toggled = (keys: readonly string[], key: string): string[] =>
  keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key];
