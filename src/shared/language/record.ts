/** What is said of a streak, by the number of days. */
export interface StreakPhrases {
  /** Complete labels of the first two weeks, for new users and for those who start again. */
  early: { new: Record<number, string>; comeback: Record<number, string> };
  special: Record<number, string>;
  milestone: { century: string; halfCentury: string; decade: string };
  random: readonly string[];
}

export interface LanguageRecord {
  day: { singular: string; plural: string };
  messages: StreakPhrases;
  /** By the English text, character for character. */
  phrases: Readonly<Record<string, string>>;
}

export interface Tables {
  en: LanguageRecord;
  [code: string]: LanguageRecord | undefined;
}
