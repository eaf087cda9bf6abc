import type { Person } from '#/shared/people';
import type { Post, Receipt, TickRecord } from '../../records';
import { ticksByMember } from './totals';

/** How people have answered one item, by their addresses. */
export interface Responses {
  checked: readonly string[];
  /** They have read the checklist and left the item open. */
  unchecked: readonly string[];
  /** They have not seen the checklist yet. */
  waiting: readonly string[];
}

export const totalOf = ({ checked, unchecked, waiting }: Responses): number =>
  checked.length + unchecked.length + waiting.length;

/** The same in numbers, for a bar. */
export const countResponses = (responses: Responses) => ({
  checked: responses.checked.length,
  unchecked: responses.unchecked.length,
  total: totalOf(responses),
});

/**
 * The same where the lists are long, as the post itself tells it. Whoever has ticked something has read it. A few may have
 * read it whom it is not for, which a bar of many hardly shows.
 */
export function estimateCounts(
  place: number,
  { members = [], read = 0 }: Pick<Post, 'members' | 'read'>,
  audience: number,
) {
  const checked = members[place] ?? 0;
  const readers = Math.max(checked, read);
  return { checked, unchecked: readers - checked, total: Math.max(readers, audience) };
}

/** Documents that any line brings in a few seconds. */
const SHORT = 500;

/** Whether the lists of those who have read and ticked a checklist are short. */
export const hasFewAnswers = ({ members = [], read = 0 }: Pick<Post, 'members' | 'read'>): boolean =>
  members.reduce((sum, count) => sum + count, read) <= SHORT;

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
