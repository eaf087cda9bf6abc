import type { QuestionItem } from '#/app/store';

/** The question in the user's language, else in the Thai or English that every question has. */
export const questionText = (item: QuestionItem, language: string): string =>
  item.questions?.[language] || (language === 'th' ? item.quest_name : item.quest_name_en) || '';

/** How often a question comes, or that it follows an answer. */
export const frequencyTag = ({ tag, tag_th }: QuestionItem, language: string): string =>
  (language === 'th' && tag_th) || tag || tag_th || '';
