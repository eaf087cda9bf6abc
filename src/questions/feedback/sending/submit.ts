import type { QuestionItem } from '#/app/store';
import { vibration } from '#/shared/device/vibration';
import { inBackground } from '#/shared/inBackground';
import { POSSIBLE_POINTS } from '#/shared/powerSkills/points';
import { award } from '#/shared/questions/award';
import { closeQuestion } from '#/shared/questions/closeQuestion';
import { currentUser } from '#/shared/user';
import type { Writing, Written } from '#/shared/writing/Writing';
import { raiseSkillTotal } from '../records';
import { answerFields, deservesBonus, messageFields, pointsFor, ratingFor } from './answer';
import { recordAnswer } from './recordAnswer';

interface Sending {
  item: QuestionItem;
  /** Id of the user's personal coach. */
  coach?: string;
  /** Coins that now fly to the balance. */
  onCoins(coins: number): void;
}

function pay({ item, onCoins }: Sending, points: number): void {
  award(item, points);
  if (item.genus === 'coins' && points > 0) onCoins(points);
  else vibration.buzz();
}

/** Sends an answer. Gives what was written if this has closed the question here and now. */
export async function submitAnswer(
  sending: Sending,
  answer: Writing,
  averageRating: number,
): Promise<Written | undefined> {
  const { item, coach } = sending;
  const user = currentUser();
  if (!user) return undefined;
  await ratingFor(item, answer);
  const written = answer.now;
  pay(sending, pointsFor(item, deservesBonus(written)));
  const closedHere = await closeQuestion(item, answerFields(written, coach), () => {
    recordAnswer({ item, user, written, averageRating });
  });
  return closedHere ? written : undefined;
}

/** Sends a message to somebody other than the manager. A full one earns the extra coin, however it is rated. */
export async function submitMessage(sending: Sending, message: Writing, sendto: string): Promise<void> {
  const { item, coach } = sending;
  await ratingFor(item, message);
  const written = message.now;
  pay(sending, pointsFor(item, Math.round(written.effort) >= 100));
  await closeQuestion(item, messageFields(item, written, sendto, coach));
}

/** Closes the question without an answer. Its skill could have had more. */
export function skipQuestion(item: QuestionItem): void {
  const email = currentUser()?.email;
  void closeQuestion(item, { disable_total_feedback: true }, () => {
    if (email && item.power_tag)
      inBackground(raiseSkillTotal(email, item.power_tag, POSSIBLE_POINTS), 'The possible points were not counted');
  });
}
