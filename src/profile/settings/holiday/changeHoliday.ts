import { inBackground } from '#/shared/inBackground';
import { OptimisticUpdates } from '#/shared/reading';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import { currentUser } from '#/shared/user';
import { saveHoliday } from '../records';
import type { Holiday } from './holiday';

/** Optimistic updates of the user's holiday, by e-mail address. */
export const changedHolidays = new OptimisticUpdates<Holiday>();

export const holidays = new LastWriteWinsOutbox<Holiday>(
  'holiday',
  (holiday, { about, write }) => changedHolidays.change(about, () => holiday, write),
  (holiday, { user }) => saveHoliday(holiday, user),
);

/** Sets the user's only holiday, or removes it if the days are empty. */
export function changeHoliday(holiday: Holiday): void {
  const email = currentUser()?.email;
  if (email) inBackground(holidays.send(email, holiday), 'The server refused the holiday');
}
