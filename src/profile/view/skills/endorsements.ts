interface Endorsement {
  name: string;
  value: number;
}

/** What colleagues praise most comes first; of equal ones the latest. Skills without a name of the reader's keep theirs. */
export const endorsementsOf = (
  endorsed: Readonly<Record<string, number>>,
  names: Readonly<Record<string, string>> = {},
): Endorsement[] =>
  Object.entries(endorsed)
    .toReversed()
    .toSorted(([, a], [, b]) => b - a)
    .map(([name, value]) => ({ name: names[name] ?? name, value }));
