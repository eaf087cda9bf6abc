/** Language names in prompts: in English, or as the app lists them, in the language itself. */
const names = [/English/, /Thai/, /M[ae]lay/, /Portugu/];

export type Sentences = readonly [en: string, th: string, ms?: string, ptBr?: string];

/** Returns the sentence in the language that `text` mentions, or in English. */
export const inLanguage = (sentences: Sentences, text: string): string =>
  sentences[
    Math.max(
      0,
      names.findIndex((name) => name.test(text)),
    )
  ] ?? sentences[0];

const patterns: Record<string, RegExp> = {
  Thai: /\p{Script=Thai}/u,
  Malay: /\b(yang|dan|untuk|dengan|saya|kami|semasa|ketika|sudah|sendiri|sebelum)\b/i,
  Portuguese: /\b(que|para|com|uma|quando|estava|antes|cada|da)\b/i,
};

/** Guesses the language of a text by its script and frequent words, and returns its name. */
export const languageOf = (text: string): string =>
  Object.entries(patterns).find(([, pattern]) => pattern.test(text))?.[0] ?? 'English';
