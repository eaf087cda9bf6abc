import { models, type UserRow } from '#/app/models';
import { useAppSelector } from '#/app/store';

/** Returns the signed-in user's current row. For event handlers and functions; components use `useUser`. */
export const currentUser = (): UserRow | undefined => models.user();

/** Returns the signed-in user's row, and renders again when it changes. */
export const useUser = (): UserRow | undefined => useAppSelector(currentUser);
