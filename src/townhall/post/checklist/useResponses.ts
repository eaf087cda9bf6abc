import { useMemo } from 'react';
import type { Person } from '#/shared/people';
import { useFollowed, useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { isAdministrator } from '#/shared/user/roles';
import type { Post, Receipt, TickRecord } from '../../records';
import { followReceipts, readAudience } from './records';
import { groupsOf, type Responses, responsesOf } from './responses';

/** How people have answered a checklist, and what the user sees of it. */
export interface Answers {
  items: readonly Responses[];
  /** Who has ticked one item, two, and so on. */
  groups: readonly (readonly string[])[];
  /** Whom the checklist is for, by their addresses; nobody until they are read. */
  audience: ReadonlyMap<string, Person>;
  /** The user sees who has answered what. */
  hasNames: boolean;
  /** Others do not. */
  isLocked: boolean;
}

const nobody: readonly Person[] = [];
const none: readonly Receipt[] = [];

export function useResponses(post: Post, ticks: readonly TickRecord[]): Answers {
  const { id, company, huddles, options = [], create_user, respondents } = post;
  const user = useUser();
  const { record: receipts = none } = useFollowed(followReceipts, id);
  const { record: audience = nobody } = useRecord(readAudience, company, huddles ?? false);
  const items = options.length;
  const answers = useMemo(
    () => ({
      items: responsesOf(items, ticks, receipts, audience),
      groups: groupsOf(items, ticks, audience),
      audience: new Map(audience.map((person) => [person.email, person])),
    }),
    [items, ticks, receipts, audience],
  );
  const isPrivileged = create_user === user?.email || isAdministrator(user);
  return { ...answers, hasNames: isPrivileged || respondents === true, isLocked: isPrivileged && respondents !== true };
}
