import type { CoreValue } from '#/shared/company';

/** What a company value is called in a language; its own name where it has none there. */
export const valueName = ({ name, name_th, names }: CoreValue, language: string): string =>
  (language === 'th' ? name_th : names?.[language]) || name;

/** The chosen ones, in the company's order. */
export const chosenValues = (values: readonly CoreValue[], keys: readonly string[]): CoreValue[] =>
  values.filter(({ key }) => keys.includes(key));

export const toggled = (keys: readonly string[], key: string): string[] =>
  keys.includes(key) ? keys.filter((one) => one !== key) : [...keys, key];
