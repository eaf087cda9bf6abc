import type { Action } from '#/app/store';

/** A creator that hands its argument to one field of the store. */
export const setter =
  <T>(type: string) =>
  (payload: T): Action => ({ type, payload });
