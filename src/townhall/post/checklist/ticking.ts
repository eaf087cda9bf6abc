import { decideOnce } from '#/shared/records/decideOnce';
import { postPath } from '#/shared/records/posts';
import { holds, type Post, type PostRecord, type TickRecord, tickPath } from '../../records';
import { tallyOf } from './tally';

/**
 * Ticks an item or takes the tick back, and counts it in the same step: of however many people at once, and on however many
 * phones, each counts once.
 */
export const saveTick = (post: string, tick: TickRecord, isTicked: boolean): Promise<void> =>
  decideOnce(async ({ read, set, remove, update }) => {
    const { options = [], members = [], votes = 0 } = (await read<PostRecord>(postPath(post))) ?? {};
    const pathOf = (place: number) => tickPath(post, tick.email, place);
    const own = await Promise.all(options.map(async (_, place) => (await read(pathOf(place))) !== null));
    // An edit may have dropped the item.
    if (own[tick.vote] === undefined || own[tick.vote] === isTicked) return;
    const by = isTicked ? 1 : -1;
    const isLast = own.every((isDone, place) => isDone || place === tick.vote);
    // An edit may have added an item: then nobody has ticked everything any more.
    const all = Math.min(votes, ...members);
    if (isTicked) set(pathOf(tick.vote), { ...tick });
    else remove(pathOf(tick.vote));
    update(postPath(post), {
      members: own.map((_, place) => Math.max(0, (members[place] ?? 0) + (place === tick.vote ? by : 0))),
      votes: Math.max(0, all + (isLast ? by : 0)),
    });
  });

/**
 * Corrects totals that do not agree with everybody's ticks. Where the cloud has others by now somebody has ticked since, or
 * was quicker: then these ticks are old.
 */
export const correctTotals = (
  { id, members, votes }: Pick<Post, 'id' | 'members' | 'votes'>,
  ticks: readonly TickRecord[],
): Promise<void> =>
  decideOnce(async ({ read, update }) => {
    const stored = await read<PostRecord>(postPath(id));
    if (stored && holds(stored, { members, votes })) update(postPath(id), tallyOf(stored, ticks));
  });
