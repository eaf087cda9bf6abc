import type { UserRecord } from '#/shared/records/userRecord';
import type { Language } from './roster';

/** A text in each language. */
export type Wording = Readonly<Record<Language, string>>;

/** Returns the text in the user's language. A plain string is the same for all users. */
export const textFor = ({ language }: UserRecord, text: string | Wording): string =>
  typeof text === 'string' ? text : (text[language as Language] ?? text.en);
