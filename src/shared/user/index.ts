import { models, type UserRow } from '#/app/models';
import { useAppSelector } from '#/app/store';

/** Who is signed in, for handlers and rules: the device's row, read anew. */
export const currentUser = (): UserRow | undefined => models.user();

/** Who is signed in, to draw from. Every change of the row reaches the store as well, and draws the user anew. */
export const useUser = (): UserRow | undefined => useAppSelector(currentUser);
