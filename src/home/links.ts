import { currentScene, open } from '#/app/router';
import { readUser } from '#/shared/records/user';
import { currentUser } from '#/shared/user';

/** Whether the user may open the manager's review: only managers have the gem power-up. */
async function isManager(): Promise<boolean> {
  const user = currentUser();
  const record = user && (await readUser(user.email));
  return record?.powerup?.onegem !== undefined && record?.powerup?.onegem !== null;
}

/** Opens what a deep link points to: a session, the manager's review, a card of the feed or the messages. */
export async function handleDeepLink(link: string, openCard: (id: string) => void): Promise<void> {
  const segments = (link.split(/[?#]/)[0] ?? '').split('/');
  const last = segments.at(-1);
  if (segments.at(-2) === 'session' && last) {
    open('universitydetailclass', { value: { class_id: last }, notification: true });
  } else if (last === 'onegem') {
    if (await isManager()) open('powerup1gem2');
  } else if (segments[3] === 'feed' && segments[4]) {
    openCard(segments[4]);
  } else if (segments[3] === 'message') {
    open(currentScene() === 'quizend' ? 'myprofilereplace' : 'myprofile', { notification: true });
  }
}
