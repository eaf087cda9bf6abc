import type { UserRow } from '#/app/models';
import { cardPath } from '#/shared/cards/records';
import { readValue, type Stored } from '#/shared/records/database';
import { findDocuments, readDocument, updateDocument } from '#/shared/records/documents';
import { userDay } from '#/shared/time';

/** Everybody of the user's company who has checked in today. */
export const readCheckedIn = async ({ company, timezone }: UserRow): Promise<Readonly<Record<string, Stored>>> =>
  (await readValue(`checkin/${userDay(timezone)}/${company}`)) ?? {};

/** Something that the user has received and not yet seen. */
export interface Arrival {
  /** Of the card. */
  id: string;
  /** Others have received it as well. */
  shared?: true;
  /** Null for a card that is gone. */
  read(): Promise<Stored | null>;
  markSeen(): Promise<void>;
}

/** What was given to the user together with others: each has a receipt under the card. */
async function findReceipts(email: string): Promise<Arrival[]> {
  const receipts = await findDocuments('here_point_members', {
    everywhere: true,
    where: [
      ['email', '==', email],
      ['status', '==', false],
    ],
  });
  return receipts.map(({ id, data }) => ({
    id: data.id,
    shared: true,
    read: () => readDocument(cardPath(data.id)),
    markSeen: () => updateDocument(`${cardPath(data.id)}/here_point_members/${id}`, { status: true }),
  }));
}

/** What was given to the user alone. */
async function findCards(email: string): Promise<Arrival[]> {
  const cards = await findDocuments('here_point', {
    where: [
      ['send_to_email', '==', email],
      ['status', '==', 'N'],
    ],
    orderBy: [['date', 'desc']],
  });
  return cards.map(({ id, data }) => ({
    id,
    read: async () => data,
    markSeen: () => updateDocument(cardPath(id), { status: 'Y' }),
  }));
}

/** All that waits for the user. One search that fails does not hold back the other. */
export async function findArrivals(email: string): Promise<Arrival[]> {
  const found = await Promise.allSettled([findReceipts(email), findCards(email)]);
  return found.flatMap((search) => (search.status === 'fulfilled' ? search.value : []));
}
