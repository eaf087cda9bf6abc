import type { UserRow } from '#/app/models';
import { userTime } from '#/shared/time';
import type { Reaction } from './card';

/** Counts the reactions of each type. The type of the newest reaction comes first. */
export function getModalReactionCount2(reactions: readonly Reaction[] = []): { type: string; value: number }[] {
  const counts = new Map<string, number>();
  for (const { type } of reactions) counts.set(type, (counts.get(type) ?? 0) + 1);
  return [...counts].map(([type, value]) => ({ type, value }));
}

type Reactor = Pick<UserRow, 'email' | 'firstname' | 'lastname' | 'timezone'>;

/**
 * Returns the reactions after a user has reacted or, without `type`, has removed their reaction. A changed reaction
 * keeps its position and time.
 */
export function withReaction(
  reactions: readonly Reaction[],
  { email, firstname, lastname, timezone }: Reactor,
  type: string | undefined,
  now = new Date(),
): Reaction[] {
  if (!type) return reactions.filter((one) => one.email !== email);
  if (reactions.some((one) => one.email === email))
    return reactions.map((one) => (one.email === email ? { ...one, type } : one));
  return [{ email, firstname, lastname, createdate: userTime(timezone, now), type }, ...reactions];
}
