import { COINS_FOR_FULL_ANSWER } from '#/shared/coins';
import { isChoicePage, questionPages } from '#/shared/questions/pages';
import type { Fields } from '../feature';
import { numberOf } from '../records';

interface Award {
  currency: 'coin' | 'gem';
  amount: number;
  /** The answer was written with care and earned more than its points. */
  detailed: boolean;
}

/** 0 is an answer, an empty text is none. */
export const isAnswered = ({ answer }: Fields): boolean => answer !== undefined && answer !== null && answer !== '';

/** Raw efforts from 99.5 are shown as 100. A message handed to somebody else needs no rating. */
function isDetailed({
  pages,
  effort,
  power_skill_rating: rating,
  send_anonymous: anonymous,
  quest_id,
}: Fields): boolean {
  if (Number(pages) !== questionPages.text || numberOf(effort) < 99.5) return false;
  return quest_id === 'ignore_report' || (numberOf(rating) > 1 && !anonymous);
}

/** The other pages give away their points. */
const paying = new Set<number>([questionPages.text, questionPages.scale, questionPages.note]);

function pointsOf(question: Fields): number {
  const page = Number(question.pages);
  if (isChoicePage(page)) return numberOf(String(question.m_choice_points ?? '').split(',')[question.answer]);
  return paying.has(page) ? numberOf(question.points) : 0;
}

/** What a closed question has earned. */
export function awardOf(question: Fields): Award {
  const currency = question.genus === 'coins' ? 'coin' : 'gem';
  const points = isAnswered(question) ? Math.max(0, pointsOf(question)) : 0;
  const detailed = currency === 'coin' && points > 0 && isDetailed(question);
  // An app that does not show the bonus itself expects it from here.
  const bonus = detailed ? COINS_FOR_FULL_ANSWER * (question.nosuperfeedback ? 1 : 2) : 0;
  return { currency, amount: points + bonus, detailed };
}
