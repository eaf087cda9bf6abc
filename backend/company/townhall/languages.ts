import type { Fields } from '../feature';
import { detectLanguage } from '../languageModel/detectLanguage';

/** In which languages a post is written. The app offers a translation by them. */
export const languagesOf = ({ title, description, options }: Fields): Fields => ({
  title_lang: detectLanguage(title ?? ''),
  ...(description && { description_lang: detectLanguage(description) }),
  ...(options && { options_lang: options.map(detectLanguage) }),
});
