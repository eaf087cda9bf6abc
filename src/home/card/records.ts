import type { Stored } from '#/shared/records/database';
import { cardPath } from '#/shared/cards/records';
import { readDocument, updateDocument } from '#/shared/records/documents';
import { prepared } from '../feed/prepare';

export async function readCard(id: string) {
  const data = await readDocument(cardPath(id));
  return data && prepared({ id, data });
}

export const updateCard = (id: string, fields: Stored): Promise<void> => updateDocument(cardPath(id), fields);
