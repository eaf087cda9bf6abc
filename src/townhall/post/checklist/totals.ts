import type { PostRecord, TickRecord } from '../../records';

/** The places that each member has ticked, as far as the checklist has them: an edit may have left others behind. */
export function ticksByMember(ticks: readonly TickRecord[], items: number): ReadonlyMap<string, ReadonlySet<number>> {
  const members = new Map<string, Set<number>>();
  for (const { email, vote } of ticks) {
    if (vote >= 0 && vote < items) members.set(email, (members.get(email) ?? new Set()).add(vote));
  }
  return members;
}

/** What a checklist tells of itself: how many have ticked each item, and how many all of them. */
export function countTotals(
  { options = [] }: Pick<PostRecord, 'options'>,
  ticks: readonly TickRecord[],
): Required<Pick<PostRecord, 'members' | 'votes'>> {
  const members = [...ticksByMember(ticks, options.length).values()];
  return {
    members: options.map((_, place) => members.filter((ticked) => ticked.has(place)).length),
    votes: members.filter(({ size }) => size === options.length).length,
  };
}

export function totalsMatch(
  post: Pick<PostRecord, 'options' | 'members' | 'votes'>,
  ticks: readonly TickRecord[],
): boolean {
  const { members, votes } = countTotals(post, ticks);
  return votes === (post.votes ?? 0) && String(members) === String(post.members ?? []);
}
