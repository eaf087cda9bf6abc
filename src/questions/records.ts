import { readValue, type Stored } from '#/shared/records/database';
import { inTransaction } from '#/shared/records/documents';

const documentPath = (key: string) => `users_questions/${key}`;

/** Closes a question that is still open. False when somebody has closed it before, on another phone perhaps. */
export const closeDocument = (key: string, fields: Stored): Promise<boolean> =>
  inTransaction(async ({ read, update }) => {
    const stored = await read(documentPath(key));
    if (stored?.status !== 'open') return false;
    update(documentPath(key), { ...fields, status: 'close' });
    return true;
  });

/** Whether the company's people see the summary after their last question. */
export const readHasSummary = async (company: string): Promise<boolean> =>
  (await readValue<string>(`company/${company}/spark`)) === 'Y';
