import { currentUser } from '#/shared/user';
import type { Card, Reaction } from './card';
import { changeCard, latest } from './latest';
import { withReaction } from './reactions';
import { changeReactions } from './records';

type Change = (reactions: readonly Reaction[]) => Reaction[];

interface Waiting {
  /** As the cloud has told them last. */
  known: readonly Reaction[];
  /** What the user wants on top of that, the oldest first. */
  changes: Change[];
  done: Promise<void>;
}

const waiting = new Map<string, Waiting>();

/** What the user thinks of a card now; nothing takes a reaction back. Shows at once, and is undone if the cloud refuses. */
export function onPressFeedClick(card: Card, type: string | undefined): Promise<void> {
  const user = currentUser();
  if (!user) return Promise.resolve();
  const now = new Date();
  const change: Change = (reactions) => withReaction(reactions, user, type, now);
  const queue = waiting.get(card.id) ?? {
    known: latest(card).congratulations ?? [],
    changes: [],
    done: Promise.resolve(),
  };
  waiting.set(card.id, queue);
  const show = () =>
    changeCard(card, {
      congratulations: queue.changes.reduce((all: readonly Reaction[], one) => one(all), queue.known) as Reaction[],
    });
  queue.changes.push(change);
  show();
  queue.done = queue.done.then(async () => {
    try {
      queue.known = await changeReactions(card.id, change);
    } catch (error) {
      console.warn('A reaction was not stored', error);
    }
    queue.changes.shift();
    show();
    if (queue.changes.length === 0) waiting.delete(card.id);
  });
  return queue.done;
}
