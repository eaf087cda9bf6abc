import { COINS_FOR_FULL_ANSWER } from '#/shared/coins';
import { isChoicePage, questionPages } from '#/shared/questions/pages';
import type { QuestionRecord } from '#/shared/questions/question';
import { textOr } from '#/shared/records/textOr';
import { numberOf } from '../records';

interface Award {
  currency: 'coin' | 'gem';
  amount: number;
  /** Whether the answer was detailed, which earns a bonus. */
  detailed: boolean;
}

/** Whether the question was answered. 0 is an answer, an empty text is not. */
export const isAnswered = ({ answer }: QuestionRecord): boolean =>
  answer !== undefined && answer !== null && answer !== '';

/** Whether a text is detailed. The app shows an effort from 99.5 as 100. Messages to other users have no rating. */
function isDetailed({
  pages,
  effort,
  power_skill_rating: rating,
  send_anonymous: anonymous,
  quest_id,
}: QuestionRecord): boolean {
  if (Number(pages) !== questionPages.text || numberOf(effort) < 99.5) return false;
  return quest_id === 'ignore_report' || (numberOf(rating) > 1 && !anonymous);
}

/** Pages on which the user earns the points. On all others the points are for colleagues. */
const paying = new Set<number>([questionPages.text, questionPages.scale, questionPages.note]);

function pointsOf(question: QuestionRecord): number {
  const page = Number(question.pages);
  if (isChoicePage(page)) return numberOf(textOr('', question.m_choice_points).split(',')[question.answer]);
  return paying.has(page) ? numberOf(question.points) : 0;
}

/** Calculates what the user has earned with a closed question. */
export function awardOf(question: QuestionRecord): Award {
  const currency = question.genus === 'coins' ? 'coin' : 'gem';
  const points = isAnswered(question) ? Math.max(0, pointsOf(question)) : 0;
  const detailed = currency === 'coin' && points > 0 && isDetailed(question);
  // Older app versions don't send `nosuperfeedback`. Their answers earn a double bonus.
  const bonus = detailed ? COINS_FOR_FULL_ANSWER * (question.nosuperfeedback ? 1 : 2) : 0;
  return { currency, amount: points + bonus, detailed };
}
