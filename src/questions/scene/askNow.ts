import { store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { dayList } from '#/questions/list/build';
import { isFirstToday } from '#/questions/list/splash';
import { newQuestionKey } from '#/questions/records';
import { setValue, type Stored } from '#/shared/records/database';
import { type Document, followDocuments } from '#/shared/records/documents';
import { emailKey } from '#/shared/records/user';
import { currentUser } from '#/shared/user';

const written = (key: string, email: string) =>
  new Promise<Document>((resolve) => {
    const stop = followDocuments('users_questions', { where: [['users', '==', email]] }, (documents) => {
      const asked = documents.find(({ id }) => id === key);
      if (!asked) return;
      resolve(asked);
      stop();
    });
  });

/** The local cloud asks a question at once, so that its page can be seen on any day. It becomes the only one. */
export async function askNow(question: Stored & { page: number }): Promise<void> {
  const user = currentUser();
  if (!user) return;
  // On any other day the splash has been seen by now.
  await isFirstToday();
  const key = await newQuestionKey();
  await setValue(`ask_now/${emailKey(user.email)}/${key}`, question);
  store.dispatch(setQuestionsChanged(dayList([await written(key, user.email)], {}).list));
}
