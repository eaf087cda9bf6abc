/** A text in English, Malay and Brazilian Portuguese. Screens look it up by the English one, character for character. */
export type Phrase = [english: string, malay?: string, portuguese?: string];

/** What the summary says of a streak, by its number of days. */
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

/** What a language has of its own, beside the phrases that several share. */
export type Words = Omit<LanguageRecord, 'phrases'> & Partial<Pick<LanguageRecord, 'phrases'>>;

export interface Tables {
  en: LanguageRecord;
  [code: string]: LanguageRecord | undefined;
}
