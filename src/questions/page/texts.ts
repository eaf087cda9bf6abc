import type { QuestionItem } from '#/app/store';

/** The question in the user's language, else in English, else in any that it has. */
export function questionText({ questions, quest_name, quest_name_en }: QuestionItem, language: string): string {
  const texts: Record<string, string | undefined> = { ...questions };
  const own = texts[language] || (language === 'th' ? quest_name : quest_name_en);
  return own || quest_name_en || quest_name || Object.values(texts).find(Boolean) || '';
}

/** How often a question comes, or that it follows an answer. */
export const frequencyTag = ({ tag, tag_th }: QuestionItem, language: string): string =>
  (language === 'th' && tag_th) || tag || tag_th || '';
