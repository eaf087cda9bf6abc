import { useMemo } from 'react';
import { store, useAppSelector } from '#/app/store';
import { currentCompany } from '#/shared/company/record';
import { type Users, userIn } from '#/shared/people/users';
import { numberOr } from '#/shared/records/numberOr';
import { currentUser } from '#/shared/user';
import { momentOf, userTime, zoneOf } from './index';

/**
 * When something was written: its local time, its author's e-mail address, and the author's UTC offset, which only
 * newer records have.
 */
export type Written = [time: string | undefined, author: string | undefined, timezone: unknown];

const usersOf = ({ main }: ReturnType<typeof store.getState>) => main.all_users as Users;

/**
 * Records store times in their author's local time, with the UTC offset in `timezone`. Where that is missing (older or
 * anonymous records), the author's user record has it; undefined until the company's users have loaded. Authors who
 * have left the company get the company's time zone.
 */
function zoneIn(users: Users, [, author, timezone]: Written): number | undefined {
  const person = userIn(users, author);
  // The signed-in user's record is there as soon as the company's users have loaded.
  const areKnown = person ?? userIn(users, currentUser()?.email);
  return numberOr(areKnown && numberOr(currentCompany().timezone, person?.timezone), timezone);
}

/** Uses the signed-in user's time zone until the author's is known. */
const zoneOrOwn = (users: Users, written: Written): number => zoneIn(users, written) ?? zoneOf(currentUser()?.timezone);

/** Returns a colleague's local time. */
export const timeFor = (email: string, now?: Date): string =>
  userTime(zoneOrOwn(usersOf(store.getState()), [undefined, email, undefined]), now);

const momentIn =
  (users: Users) =>
  (...written: Written): number =>
    // An invalid date is NaN.
    (written[0] && momentOf(written[0], zoneOrOwn(users, written)).getTime()) || 0;

/** Returns when something was written, in milliseconds; 0 without a valid time. */
export type WrittenAt = ReturnType<typeof momentIn>;

export const writtenAt: WrittenAt = (...written) => momentIn(usersOf(store.getState()))(...written);

/** The same for components, which render again when the company's users have loaded. */
export function useWrittenAt(): WrittenAt {
  const users = useAppSelector(usersOf);
  return useMemo(() => momentIn(users), [users]);
}

/** Returns a function for an author's UTC offset; undefined as long as it is not known. */
export function useWritersZone(): (...written: Written) => number | undefined {
  const users = useAppSelector(usersOf);
  return (...written) => zoneIn(users, written);
}

/** Returns when a record was written. Define it outside of components, so that it stays the same function. */
export type Dated<T> = (record: T, writtenAt: WrittenAt) => number;

interface Created {
  create_date: string;
  create_user?: string;
  timezone?: number;
}

/** When a post, a session or an entry was created. */
export const createdAt: Dated<Created> = ({ create_date, create_user, timezone }, at) =>
  at(create_date, create_user, timezone);

const sorted =
  (direction: 1 | -1) =>
  <T>(records: readonly T[], at: Dated<T>, when = writtenAt): T[] =>
    records
      .map((record) => ({ record, at: at(record, when) }))
      .sort((one, other) => direction * (one.at - other.at))
      .map(({ record }) => record);

export const oldestFirst = sorted(1);
export const latestFirst = sorted(-1);

/**
 * Sorts a paged list by time, newest first. The server sorts it by the local times in the records.
 * `useLatestFirst(usePages(readPosts), postedAt)`
 */
export function useLatestFirst<T, P extends { readonly rows: readonly T[] }>(pages: P, at: Dated<T>): P {
  const when = useWrittenAt();
  const { rows } = pages;
  const sorted = useMemo(() => latestFirst<T>(rows, at, when), [rows, at, when]);
  return { ...pages, rows: sorted };
}
