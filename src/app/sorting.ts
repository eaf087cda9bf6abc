let sorter: Intl.Collator | undefined;

/**
 * Sorts like people: "bob" before "Zed", "Team 9" before "Team 10". Shares one `Intl.Collator`, because phones create
 * one for every `localeCompare`. It's created at the first use, to keep the start fast.
 */
export function alphabetically(one: string, other: string): number {
  sorter ??= new Intl.Collator(undefined, { numeric: true });
  return sorter.compare(one, other);
}

/** Sorts by character code, like the server: capitals before small letters. Enough for dates and keys. */
export const byCharacter = (one: string, other: string): number => (one < other ? -1 : Number(one > other));
