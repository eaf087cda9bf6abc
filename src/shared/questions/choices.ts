import type { QuestionItem } from '#/app/store';

/** Keys of a question's choices that hold no lists of texts. */
const notTexts = new Set(['points', 'weight', 'quest_id']);

/** Splits a list of short texts that is stored as one comma-separated text. */
export const joinedTexts = (joined: unknown): string[] =>
  typeof joined === 'string' && joined ? joined.split(',') : [];
const texts = (list: unknown): string[] => (Array.isArray(list) ? list.map((text) => String(text ?? '')) : []);

/** Returns the choices in the user's language, or in the first language that has some. */
export function choicesOf({ m_choices, m_choice, m_choice_en }: QuestionItem, language: string): string[] {
  const lists: Record<string, unknown> = m_choices ?? {};
  const joined = language === 'th' ? [m_choice, m_choice_en] : [m_choice_en, m_choice];
  const inOrder = [
    texts(lists[language]),
    texts(lists.en),
    ...Object.keys(lists).map((key) => (notTexts.has(key) ? [] : texts(lists[key]))),
    ...joined.map(joinedTexts),
  ];
  return inOrder.find((choices) => choices.length) ?? [];
}
