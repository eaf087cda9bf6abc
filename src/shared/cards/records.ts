import type { UserRow } from '#/app/models';
import { addDocument, inTransaction, updateDocument } from '#/shared/records/documents';
import { userTime } from '#/shared/time';
import { type Reaction, withKinds } from './card';

export const cardPath = (id: string) => `here_point/${id}`;

/** Changes a card's reactions as they are in the cloud by now, and returns them. */
export const changeReactions = (id: string, change: (reactions: Reaction[]) => Reaction[]): Promise<Reaction[]> =>
  inTransaction(async (transaction) => {
    const card = await transaction.read(cardPath(id));
    if (!card) throw new Error('The card is gone');
    const congratulations = change(withKinds(card.congratulations));
    if (card.congratulations || congratulations.length > 0) transaction.update(cardPath(id), { congratulations });
    return congratulations;
  });

export const reportCard = (id: string, { email, company, timezone }: UserRow): Promise<string> =>
  addDocument('here_point_remove', { id, email, company, createdate: userTime(timezone) });

/** A warning tells the author what was wrong, and other administrators who has sent it. */
export const warnAuthor = (id: string, warning: { warning: string; warning_by: string }): Promise<void> =>
  updateDocument(cardPath(id), warning);
