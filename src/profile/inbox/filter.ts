import type { Plain } from '#/app/store/values';
import type { Sender } from '../team/senders';

/** Threads with one person: selected above the inbox, or opened from a notification. */
export interface PersonFilter {
  type: 'selectUser';
  user: string;
  firstname?: string;
  lastname?: string;
  /** Set for colleagues outside the team: what they and the user have exchanged. */
  filter: '' | 'peerfeedback' | 'checkinfeedback';
}

/** The filter sheet's result, in the store's `filter`. */
export interface SheetFilter {
  data_filter: Sender[];
  search: string;
  /** 1 excludes unanswered threads. */
  filter_pending_status: 0 | 1;
  /** 1 excludes answered threads. */
  filter_replied_status: 0 | 1;
}

/** Which threads the inbox shows. */
export type Source =
  | { list: 'inbox' }
  | { list: 'person'; user: string; filter: PersonFilter['filter'] }
  | { list: 'search'; search?: string; user_create?: string; pending?: true; replied?: true };

/** Returns undefined if everyone is selected: with "ALL", or if the list has a single row. */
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
