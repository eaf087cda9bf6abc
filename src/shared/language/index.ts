import { useTextLanguage } from '#/shared/common/Text';
import type { LanguageRecord } from './record';
import { tables } from './tables';

export { initialOf, ShowName } from './names';
export type { LanguageRecord } from './record';

/**
 * The text of an English phrase in a language, English where the language lacks it.
 * With an empty phrase the whole record of the language: its word for day and its streak phrases.
 */
export function Language(phrase?: '' | null, code?: string): LanguageRecord | undefined;
export function Language(phrase: string, code?: string): string | undefined;
export function Language(phrase?: string | null, code = 'en'): LanguageRecord | string | undefined {
  const own = tables?.[code] ?? tables?.en;
  if (!phrase) return own;
  return own?.phrases[phrase] || tables?.en.phrases[phrase];
}

/** A text of a screen that brings its own Thai: `say(...wording)`. */
export type Wording = readonly [english: string, thai: string];

/** What a user reads: the screen's own Thai, or its English text in the user's language. */
export function say(language: string, english: string, thai?: string): string {
  if (language === 'th' && thai !== undefined) return thai;
  return Language(english, language) ?? english;
}

/** `say` in the language in which texts are written here. */
export function useSay(): (english: string, thai?: string) => string {
  const language = useTextLanguage();
  return (english, thai) => say(language, english, thai);
}
