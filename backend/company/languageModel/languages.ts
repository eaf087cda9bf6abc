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

const marks: Record<string, RegExp> = {
  Thai: /\p{Script=Thai}/u,
  Malay: /\b(yang|dan|untuk|dengan|saya|kami|semasa|ketika|sudah|sendiri|sebelum)\b/i,
  Portuguese: /\b(que|para|com|uma|quando|estava|antes|cada|da)\b/i,
};

/** The name of the language that somebody writes in, as far as letters and small words tell. */
export const languageOf = (text: string): string =>
  Object.entries(marks).find(([, mark]) => mark.test(text))?.[0] ?? 'English';
