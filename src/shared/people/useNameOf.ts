import { useAppSelector } from '#/app/store';
import { fullName } from './names';
import { userIn } from './users';

/** The name of whoever has an address, for those who cannot see the picture; the address until the company's people are known. */
export function useNameOf(): (email: string | undefined) => string | undefined {
  const users = useAppSelector((state) => state.main.all_users);
  return (email) => fullName(userIn(users, email) ?? {}) || email;
}
