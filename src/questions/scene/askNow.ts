import { store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { readCompany } from '#/shared/company';
import { dayList } from '#/shared/questions/dayList';
import { askAtOnce } from '#/shared/questions/records';
import { isFirstToday } from '#/shared/questions/splash';
import type { Stored } from '#/shared/records/database';
import { currentUser } from '#/shared/user';

/** The local cloud asks a question at once, so that its page can be seen on any day. It becomes the only one. */
export async function askNow(question: Stored & { page: number }): Promise<void> {
  const user = currentUser();
  if (!user) return;
  // On any other day the splash has been seen by now, and the company read for it.
  await Promise.all([isFirstToday(), readCompany()]);
  store.dispatch(setQuestionsChanged(dayList([await askAtOnce(user.email, question)], {}).list));
}
