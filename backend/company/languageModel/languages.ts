/** Languages by the names that requests use for them. */
const names = ['English', 'Thai', 'Malay', 'Portuguese'];

export type Sentences = [en: string, th: string, ms?: string, ptBr?: string];

/** The sentence in the language that the text names; English when it names none. */
export const inLanguage = (sentences: Sentences, text: string): string =>
  sentences[
    Math.max(
      0,
      names.findIndex((name) => text.includes(name)),
    )
  ] ?? sentences[0];

/** The name of the language that somebody writes in, as far as the letters tell. */
export const languageOf = (text: string): string => (/\p{Script=Thai}/u.test(text) ? 'Thai' : 'English');
