import type { UserRow } from '#/app/models';
import { isAdministrator } from '#/shared/user/roles';
import type { ListedTopic } from './topics';

/** Whether the user may edit the topic: its creator may, and administrators. Only these may edit shared topics. */
export const mayEditTopic = (user: UserRow | undefined, { email, master, master_id }: ListedTopic): boolean =>
  isAdministrator(user) || (user !== undefined && !master && !master_id && email === user.email);
