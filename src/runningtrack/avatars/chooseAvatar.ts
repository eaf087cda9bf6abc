import { store } from '#/app/store';
import { changeUser } from '#/shared/actions';
import { inBackground } from '#/shared/inBackground';
import { changeValue } from '#/shared/records/database';
import { requestAvatar } from '#/shared/records/user';
import { type Listed, standingsPath } from '#/shared/running/records';
import { currentUser } from '#/shared/user';

/**
 * Makes an avatar the user's. In today's list it shows at once, unless somebody else stands at that rank by now; the back
 * end sees to all the rest.
 */
export function chooseAvatar(avatar_id: string, rank: number | undefined): void {
  const user = currentUser();
  if (!user) return;
  store.dispatch(changeUser({ avatar_id }));
  inBackground(requestAvatar(user.email, 'avatar_id', avatar_id), 'The avatar was not changed');
  if (!rank) return;
  const place = `${standingsPath(user.company)}/daily/${rank - 1}`;
  const changed = changeValue<Listed>(place, (line) =>
    line.email === user.email && !line.pastself ? { ...line, avatar_id } : undefined,
  );
  inBackground(changed, 'Today’s list shows the avatar later');
}
