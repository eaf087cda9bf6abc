import { cardPath } from '#/shared/cards/records';
import { readDocument } from '#/shared/records/documents';
import { prepared } from '../feed/prepare';

export async function readCard(id: string) {
  const data = await readDocument(cardPath(id));
  return data && prepared({ id, data });
}
