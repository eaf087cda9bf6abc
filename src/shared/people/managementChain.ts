interface Managed {
  boss?: string | null;
}

/**
 * Returns a person's managers, from the direct one up. Stops if a record is missing, or the chain leads back to a
 * person in it.
 */
export async function managementChain<P extends Managed>(
  { email, boss }: Managed & { email?: string },
  read: (email: string) => Promise<P | null>,
): Promise<(P & { email: string })[]> {
  const chain: (P & { email: string })[] = [];
  const visited = new Set([email]);
  for (let next = boss; next && !visited.has(next); ) {
    visited.add(next);
    const person: P | null = await read(next);
    if (!person) break;
    chain.push({ ...person, email: next });
    next = person.boss;
  }
  return chain;
}
