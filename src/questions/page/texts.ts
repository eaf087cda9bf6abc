import type { QuestionItem } from '#/app/store';

/** Returns the question in the user's language, or else in English or any other language that it has. */
export function questionText({ questions, quest_name, quest_name_en }: QuestionItem, language: string): string {
  const texts: Record<string, string | undefined> = { ...questions };
  const own = texts[language] || (language === 'th' ? quest_name : quest_name_en);
  return own || quest_name_en || quest_name || Object.values(texts).find(Boolean) || '';
}

/** Says how often a question is asked, or that it is a follow-up. */
export const frequencyTag = ({ tag, tag_th }: QuestionItem, language: string): string =>
  (language === 'th' && tag_th) || tag || tag_th || '';
