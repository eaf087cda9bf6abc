import { findDocuments } from '#/shared/records/firestore';
import type { Runner } from '#/shared/running/records';

/** The runners of a company of whom some name begins with the text. */
export async function findRunners(company: string, text: string): Promise<Runner[]> {
  const found = await findDocuments<Runner>('users_running', {
    where: [
      ['company', '==', company],
      ['search', 'array-contains', text],
    ],
    orderBy: ['name'],
  });
  return found.map(({ data }) => data);
}
