import { type Person, personOf } from '#/shared/people';
import { kept } from '#/shared/reading';
import type { Stored } from '#/shared/records/database';
import { readUser } from '#/shared/records/user';

/** Somebody above the user, and how they stand to each other. */
interface Superior extends Person {
  role: string;
}

/** From the top of the company down to the user's own manager. Records that lead back to somebody end it. */
export async function lineAbove(
  email: string,
  boss: string | null | undefined,
  read: (email: string) => Promise<Stored | null>,
): Promise<Superior[]> {
  const line: Stored[] = [];
  const known = new Set([email]);
  for (let next = boss; next && !known.has(next); ) {
    known.add(next);
    const person: Stored | null = await read(next);
    if (!person) break;
    line.push(person);
    next = person.boss;
  }
  const roleOf = (place: number) => {
    if (place === line.length - 1) return 'Top-most — ';
    return place === 0 ? 'Direct Manager — ' : 'Line Manager — ';
  };
  return line.map((person, place) => ({ ...personOf(person), role: roleOf(place) })).reverse();
}

export const readLineAbove = kept(600, (email: string, boss: string) => lineAbove(email, boss, readUser));
