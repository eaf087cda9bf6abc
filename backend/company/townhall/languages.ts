import type { Fields } from '../feature';
import { detectLanguage } from '../languageModel/detectLanguage';

/** Detects the languages of a post's texts. The app uses them to offer a translation. */
export const languagesOf = ({ title, description, options }: Fields): Fields => ({
  title_lang: detectLanguage(title ?? ''),
  ...(description && { description_lang: detectLanguage(description) }),
  ...(options && { options_lang: options.map(detectLanguage) }),
});
