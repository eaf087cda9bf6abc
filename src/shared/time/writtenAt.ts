import { useMemo } from 'react';
import { store, useAppSelector } from '#/app/store';
import { currentCompany } from '#/shared/company/record';
import { type Users, userIn } from '#/shared/people/users';
import { numberOr } from '#/shared/records/numberOr';
import { currentUser } from '#/shared/user';
import { momentOf, userTime, zoneOf } from './index';

/** Of something that was written: its time, its author's address, and the time zone that newer records name beside. */
export type Written = [time: string | undefined, author: string | undefined, timezone: unknown];

const usersOf = ({ main }: ReturnType<typeof store.getState>) => main.all_users as Users;

/**
 * Times in records stand on the clock of whoever wrote them: `timezone` tells where that goes. Older records, and those
 * that keep their author to themselves, leave it to the author: nobody knows it until the company's people are there.
 * Whoever is missing among them has left, and lived where the company is.
 */
function zoneIn(users: Users, [, author, timezone]: Written): number | undefined {
  const person = userIn(users, author);
  // The user is one of them.
  const areKnown = person ?? userIn(users, currentUser()?.email);
  return numberOr(areKnown && numberOr(currentCompany().timezone, person?.timezone), timezone);
}

/** What stands in until then: the user's own clock. */
const zoneOrOwn = (users: Users, written: Written): number => zoneIn(users, written) ?? zoneOf(currentUser()?.timezone);

/** What the clock of a colleague shows. */
export const timeFor = (email: string, now?: Date): string =>
  userTime(zoneOrOwn(usersOf(store.getState()), [undefined, email, undefined]), now);

const momentIn =
  (users: Users) =>
  (...written: Written): number =>
    written[0] ? momentOf(written[0], zoneOrOwn(users, written)).getTime() : 0;

/** The moment at which something was written, in milliseconds; 0 without a time. */
export type WrittenAt = ReturnType<typeof momentIn>;

export const writtenAt: WrittenAt = (...written) => momentIn(usersOf(store.getState()))(...written);

/** The same, to draw from: it changes when the company's people become known. */
export function useWrittenAt(): WrittenAt {
  const users = useAppSelector(usersOf);
  return useMemo(() => momentIn(users), [users]);
}

/** Where somebody was who wrote something, as far as that is known by now. */
export function useWritersZone(): (...written: Written) => number | undefined {
  const users = useAppSelector(usersOf);
  return (...written) => zoneIn(users, written);
}

/** Tells when a record was written; it stands outside of components. */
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

/** A list whose pages the cloud has sorted by their texts, newest first: `useLatestFirst(usePages(readPosts), postedAt)`. */
export function useLatestFirst<T, P extends { readonly rows: readonly T[] }>(pages: P, at: Dated<T>): P {
  const when = useWrittenAt();
  const { rows } = pages;
  const sorted = useMemo(() => latestFirst<T>(rows, at, when), [rows, at, when]);
  return { ...pages, rows: sorted };
}
