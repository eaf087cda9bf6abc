import { saveUnsentAnswer } from '#/shared/questions/unsentAnswers';
import { decisionIn } from '#/shared/records/decision';
import { Outbox } from '#/shared/records/Outbox';
import { currentUser } from '#/shared/user';
import { readRedemptions } from '../redeemed/records';

/**
 * Notes of gifts that are being sent, by the `updated` time of the gift. If the app closes first, the next start checks
 * whether the gift has arrived, and returns the note to the user if it hasn't. An empty note needs no check.
 */
export const giftNotes = new Outbox<string>('giftNote', async (note, updated) => {
  const user = currentUser();
  if (!note || !user) return;
  const redemptions = await readRedemptions(user.email);
  if (redemptions.some((one) => one.updated === updated && decisionIn(one) !== 'declined')) return;
  await saveUnsentAnswer(`gift ${updated}`, note, { isGift: true, isReward: true });
});
