import type { Plain } from '#/app/store/values';
import type { Sender } from '../team/senders';

/** One person's conversations: chosen in the row of people, or named by a notification. */
export interface PersonFilter {
  type: 'selectUser';
  user: string;
  firstname?: string;
  lastname?: string;
  /** How somebody outside the team got into the row of people. */
  filter: '' | 'peerfeedback' | 'checkinfeedback';
}

/** What the filter sheet leaves in the store's `filter`. */
export interface SheetFilter {
  data_filter: Sender[];
  search: string;
  /** 1 leaves out what waits for an answer. */
  filter_pending_status: 0 | 1;
  /** 1 leaves out what was answered. */
  filter_replied_status: 0 | 1;
}

/** Which conversations the inbox shows. */
export type Source =
  | { list: 'inbox' }
  | { list: 'person'; user: string; filter: PersonFilter['filter'] }
  | { list: 'search'; search?: string; user_create?: string; pending?: true; replied?: true };

/** "ALL", or the only row of a list, is no choice of a sender. */
function chosenSender(senders: readonly Sender[]): string | undefined {
  const chosen = senders.find(({ check }) => check);
  return chosen && chosen.email !== -1 && senders.length > 1 ? chosen.email : undefined;
}

export function sourceOf(filter: Plain | null): Source {
  if (!filter) return { list: 'inbox' };
  if (filter.type === 'selectUser') return { list: 'person', user: filter.user, filter: filter.filter || '' };
  const { data_filter, search, filter_pending_status, filter_replied_status } = filter as SheetFilter;
  const user_create = chosenSender(data_filter);
  if (!user_create && !search && !filter_pending_status && !filter_replied_status) return { list: 'inbox' };
  return {
    list: 'search',
    ...(search && { search }),
    ...(user_create && { user_create }),
    ...(!filter_pending_status && { pending: true }),
    ...(!filter_replied_status && { replied: true }),
  };
}
