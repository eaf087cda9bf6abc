import { inBackground } from '#/shared/inBackground';
import { OptimisticUpdates } from '#/shared/reading';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import { currentUser } from '#/shared/user';
import { saveHoliday, saveRedirect } from '../records';
import type { Holiday } from './holiday';

/** Optimistic updates of the user's holiday, by e-mail address. */
export const changedHolidays = new OptimisticUpdates<Holiday>();

/** A new holiday, or only a new recipient of the team's feedback. */
type Change = Holiday | Pick<Holiday, 'redirect_feedback'>;

export const holidays = new LastWriteWinsOutbox<Change>(
  'holiday',
  (change, { about, write }) => changedHolidays.change(about, (holiday) => ({ ...holiday, ...change }), write),
  async (change, { about, user }) => {
    if ('startDate' in change) return saveHoliday(change, user);
    const stored = await saveRedirect(user.email, change.redirect_feedback);
    // Another device may have moved or removed the holiday.
    changedHolidays.addWritten(about, (holiday) => ({ ...holiday, ...stored }));
  },
);

/** Sets the user's only holiday, or removes it if the days are empty. */
export function changeHoliday(holiday: Holiday): void {
  const email = currentUser()?.email;
  if (email) inBackground(holidays.send(email, holiday), 'The server refused the holiday');
}

/** Changes who receives the team's feedback during the holiday. */
export function changeRedirect(redirect_feedback: boolean): void {
  const email = currentUser()?.email;
  if (!email) return;
  // Days that were chosen here and are still pending must not be replaced in the outbox.
  const send = async () => holidays.send(email, { ...(await holidays.pending(email)), redirect_feedback });
  inBackground(send(), 'The server refused the recipient of the feedback');
}
