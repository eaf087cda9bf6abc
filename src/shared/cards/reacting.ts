import { currentUser } from '#/shared/user';
import type { Card, Reaction } from './card';
import { cards } from './latest';
import { withReaction } from './reactions';
import { changeReactions } from './records';

/** What the user thinks of a card now; nothing takes a reaction back. Shows at once, and is undone if the cloud refuses. */
export async function onPressFeedClick({ id }: Card, type: string | undefined): Promise<void> {
  const user = currentUser();
  if (!user) return;
  const now = new Date();
  const change = (reactions: readonly Reaction[] = []) => withReaction(reactions, user, type, now);
  const inCard = (card: Card): Card => ({ ...card, congratulations: change(card.congratulations) });
  try {
    const congratulations = await cards.change(id, inCard, () => changeReactions(id, change));
    // Others may have reacted since the card was read.
    cards.note(id, (card) => ({ ...card, congratulations }));
  } catch (error) {
    console.warn('A reaction was not stored', error);
  }
}
