import { findDocuments } from '#/shared/records/firestore';
import type { Runner } from '#/shared/running/records';

/** Fetches the company's runners with a name that starts with the text, which must be lower case. */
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
