type Listed<Item> = readonly Item[] | Readonly<Record<string, Item>> | null | undefined;

/** The items of a list, which may be stored as a map; anything else counts as absent, as do empty items. */
export const listOr = <F, Item>(fallback: F, value: Listed<Item>): NonNullable<Item>[] | F =>
  typeof value === 'object' && value
    ? Object.values(value).filter((item) => item !== null && item !== undefined)
    : fallback;
