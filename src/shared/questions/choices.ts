import type { QuestionItem } from '#/app/store';

/** What stands beside the lists of texts in a question's choices. */
const notTexts = new Set(['points', 'weight', 'quest_id']);

/** Lists of short texts are stored as one text. */
export const joinedTexts = (joined: unknown): string[] =>
  typeof joined === 'string' && joined ? joined.split(',') : [];
const texts = (list: unknown): string[] => (Array.isArray(list) ? list.map((text) => String(text ?? '')) : []);

/** The answers in the user's language or, where that has none, in the first one that has. */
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
