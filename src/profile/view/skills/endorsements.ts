interface Endorsement {
  name: string;
  value: number;
}

/**
 * Returns the skills by number of endorsements, and the latest first among equals. Skills without a translation keep
 * their English name.
 */
export const endorsementsOf = (
  endorsed: Readonly<Record<string, number>>,
  names: Readonly<Record<string, string>> = {},
): Endorsement[] =>
  Object.entries(endorsed)
    .toReversed()
    .toSorted(([, a], [, b]) => b - a)
    .map(([name, value]) => ({ name: names[name] ?? name, value }));
