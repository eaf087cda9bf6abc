import { useAppSelector } from '#/app/store';
import { fullName } from './names';
import { userIn } from './users';

/**
 * Returns a function that finds a person's name by e-mail address, for screen readers. It returns the address until the
 * company's users have loaded.
 */
export function useNameOf(): (email: string | undefined) => string | undefined {
  const users = useAppSelector((state) => state.main.all_users);
  return (email) => fullName(userIn(users, email) ?? {}) || email;
}
