import { store } from '#/app/store';
import { listeners } from '#/shared/listeners';
import { currentUser } from '#/shared/user';

const others = listeners();

/** Tells when somebody else reads on this phone: what one has read or changed leaves with them. */
export const onOtherReader = others.follow;

let reader = currentUser()?.email;

store.subscribe(() => {
  const email = currentUser()?.email;
  if (email === reader) return;
  reader = email;
  others.tell();
});
