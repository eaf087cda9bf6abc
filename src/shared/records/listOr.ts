type Listed<Item> = readonly Item[] | Readonly<Record<string, Item>> | null | undefined;

/**
 * Returns the items of a list, which may be stored as a map, without empty ones. Returns the fallback if it's neither.
 */
export const listOr = <F, Item>(fallback: F, value: Listed<Item>): NonNullable<Item>[] | F =>
  typeof value === 'object' && value
    ? Object.values(value).filter((item) => item !== null && item !== undefined)
    : fallback;
