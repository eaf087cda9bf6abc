import { useTextLanguage } from '#/shared/common/Text';
import type { LanguageRecord } from './record';
import { tables } from './tables';

export { initialOf, ShowName } from './names';
export type { LanguageRecord } from './record';

/**
 * Returns the translation of an English phrase, or the English text if there is none. An empty phrase returns the whole
 * record of the language, with its word for day and its streak phrases.
 */
export function Language(phrase?: '' | null, code?: string): LanguageRecord | undefined;
export function Language(phrase: string, code?: string): string | undefined;
export function Language(phrase?: string | null, code = 'en'): LanguageRecord | string | undefined {
  const own = tables?.[code] ?? tables?.en;
  if (!phrase) return own;
  return own?.phrases[phrase] || tables?.en.phrases[phrase];
}

/** A text with its own Thai translation: `say(...wording)`. */
export type Wording = readonly [english: string, thai: string];

/** Returns the given Thai text for Thai, else the English text in the user's language. */
export function say(language: string, english: string, thai?: string): string {
  if (language === 'th' && thai !== undefined) return thai;
  return Language(english, language) ?? english;
}

/** Returns `say` for the language of the surrounding `TextLanguage`. */
export function useSay(): (english: string, thai?: string) => string {
  const language = useTextLanguage();
  return (english, thai) => say(language, english, thai);
}
