/** A text in English, Malay and Brazilian Portuguese. The exact English text is the key. */
export type Phrase = [english: string, malay?: string, portuguese?: string];

/** The summary's phrases for a streak, by its number of days. */
interface StreakPhrases {
  /** Complete labels of the first two weeks, for new users and for those who start again. */
  early: { new: Record<number, string>; comeback: Record<number, string> };
  special: Record<number, string>;
  milestone: { century: string; halfCentury: string; decade: string };
  random: readonly string[];
}

export interface LanguageRecord {
  day: { singular: string; plural: string };
  messages: StreakPhrases;
  phrases: Readonly<Record<string, string | undefined>>;
}

/** A language's own texts, without the phrases that several languages share. */
export type Words = Omit<LanguageRecord, 'phrases'> & Partial<Pick<LanguageRecord, 'phrases'>>;

export interface Tables {
  en: LanguageRecord;
  [code: string]: LanguageRecord | undefined;
}
