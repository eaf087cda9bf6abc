import { readValue, type Stored } from '#/shared/records/database';
import { inTransaction, newDocumentId, setDocument } from '#/shared/records/documents';

const COLLECTION = 'users_questions';
const pathOf = (key: string) => `${COLLECTION}/${key}`;

/**
 * Closes a question that is still open. False when somebody has closed it before, on another phone perhaps. A line that
 * was cut after the cloud had stored this very answer makes no difference: answer and time tell that it is the same.
 */
export const closeDocument = (key: string, fields: Stored): Promise<boolean> =>
  inTransaction(async ({ read, update }) => {
    const stored = await read(pathOf(key));
    if (stored?.status === 'open') {
      update(pathOf(key), { ...fields, status: 'close' });
      return true;
    }
    return Boolean(fields.updated) && stored?.updated === fields.updated && stored?.answer === fields.answer;
  });

export const newQuestionKey = (): Promise<string> => newDocumentId(COLLECTION);
export const addQuestion = (key: string, question: Stored): Promise<void> => setDocument(pathOf(key), question);

/** A question as the bank describes it, for everybody and every day. */
export interface BankQuestion {
  type?: string;
  m_choice?: { th?: string[]; en?: string[]; points?: unknown[]; weight?: unknown[]; quest_id?: (string | null)[] };
  standard?: Stored;
  category?: string;
  [field: string]: unknown;
}

export const readBankQuestion = (id: string): Promise<BankQuestion | null> => readValue(`questions/${id}`);

export interface CategoryRecord {
  category?: string;
  light_color?: string;
  dark_color?: string;
  filepath?: string;
  status?: string;
}

export const readCategory = (key: string): Promise<CategoryRecord | null> => readValue(`category/${key}`);
