import type { QuestionItem } from '#/app/store';

type End = 'less' | 'max';

/** What an end of the scale means, in the user's language, else in English. */
export function scaleLabel(item: QuestionItem, end: End, language: string): string {
  const texts: Record<string, string> = item[`${end}_txts`] ?? {};
  return texts[language] || texts.en || item[language === 'th' ? `${end}_txt` : `${end}_txt_en`] || '';
}
