import type { Person } from '#/shared/people';
import type { Receipt, TickRecord } from '../../records';
import { ticksByMember } from './tally';

/** How people have answered one item, by their addresses. */
export interface Responses {
  checked: readonly string[];
  /** They have read the checklist and left the item open. */
  unchecked: readonly string[];
  /** They have not seen the checklist yet. Nobody is known before the audience is. */
  waiting: readonly string[];
}

export const totalOf = ({ checked, unchecked, waiting }: Responses): number =>
  checked.length + unchecked.length + waiting.length;

export function responsesOf(
  items: number,
  ticks: readonly TickRecord[],
  receipts: readonly Receipt[],
  audience: readonly Person[],
): Responses[] {
  const members = ticksByMember(ticks, items);
  const readers = receipts.map(({ email }) => email);
  const seen = new Set([...readers, ...members.keys()]);
  const waiting = audience.map(({ email }) => email).filter((email) => !seen.has(email));
  return Array.from({ length: items }, (_, place) => ({
    checked: [...members].filter(([, ticked]) => ticked.has(place)).map(([email]) => email),
    unchecked: readers.filter((email) => !members.get(email)?.has(place)),
    waiting,
  }));
}

/** Those of the audience who have ticked one item, two items, and so on up to all of them. */
export function groupsOf(items: number, ticks: readonly TickRecord[], audience: readonly Person[]): string[][] {
  const meant = new Set(audience.map(({ email }) => email));
  const members = [...ticksByMember(ticks, items)].filter(([email]) => meant.has(email));
  return Array.from({ length: items }, (_, index) =>
    members.filter(([, { size }]) => size === index + 1).map(([email]) => email),
  );
}

export const percentOf = (part: number, all: number): number => (all > 0 ? Math.round((100 * part) / all) : 0);
