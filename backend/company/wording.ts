import type { Fields } from './feature';
import type { Language } from './roster';

/** A text in each language. */
export type Wording = Readonly<Record<Language, string>>;

/** Returns the text in the user's language. */
export const textFor = ({ language }: Fields, texts: Wording): string => texts[language as Language] ?? texts.en;
