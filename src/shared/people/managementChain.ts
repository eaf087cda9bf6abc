interface Led {
  boss?: string | null;
}

/** Everybody above somebody, from their manager up. Records that lead back to somebody, or to nobody, end the line. */
export async function managementChain<P extends Led>(
  { email, boss }: Led & { email?: string },
  read: (email: string) => Promise<P | null>,
): Promise<(P & { email: string })[]> {
  const line: (P & { email: string })[] = [];
  const known = new Set([email]);
  for (let next = boss; next && !known.has(next); ) {
    known.add(next);
    const person: P | null = await read(next);
    if (!person) break;
    line.push({ ...person, email: next });
    next = person.boss;
  }
  return line;
}
