let sorter: Intl.Collator | undefined;

/**
 * As people sort: "bob" before "Zed", "Team 9" before "Team 10". A phone builds a sorter for every `localeCompare`; this
 * one serves all texts, and comes with the first list that needs it: it takes too long for the app's start.
 */
export function alphabetically(one: string, other: string): number {
  sorter ??= new Intl.Collator(undefined, { numeric: true });
  return sorter.compare(one, other);
}

/** As the cloud sorts: capitals before small letters. Stamps and keys need nothing else. */
export const byCharacter = (one: string, other: string): number => (one < other ? -1 : Number(one > other));
