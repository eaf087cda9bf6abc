import type { UserRow } from '#/app/models';
import { isAdministrator } from '#/shared/user/roles';
import type { ListedTopic } from './topics';

/** Whoever has added a topic may change it; those of all companies are for administrators alone. */
export const mayEditTopic = (user: UserRow | undefined, { email, master, master_id }: ListedTopic): boolean =>
  isAdministrator(user) || (user !== undefined && !master && !master_id && email === user.email);
