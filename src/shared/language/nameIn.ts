interface Named {
  name: string;
  name_th?: string;
  names?: Readonly<Record<string, string>>;
}

/** What a company's value or skill is called in a language; its own name where it has none there. */
export const nameIn = ({ name, name_th, names }: Named, language: string): string =>
  (language === 'th' && name_th) || names?.[language] || name;

/** The names of the values that somebody was thanked for. Thai readers see those that have a Thai name. */
export const valueNames = (values: readonly (Partial<Named> | null)[], language: string): string[] =>
  values
    .map((value) => (language === 'th' ? value?.name_th : value?.names?.[language] || value?.name))
    .filter((name): name is string => Boolean(name));
