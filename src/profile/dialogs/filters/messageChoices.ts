import type { Plain } from '#/app/store/values';
import type { SheetFilter } from '../../inbox/filter';
import type { Sender } from '../../team/senders';

/** The choices on the filter sheet, before they are applied. */
export interface Choices {
  /** Undefined for the preselected one: everyone. */
  sender?: Sender['email'];
  search: string;
  filter_pending_status: 0 | 1;
  filter_replied_status: 0 | 1;
}

export const defaultChoices: Choices = { search: '', filter_pending_status: 0, filter_replied_status: 0 };

export const sendersWith = (senders: readonly Sender[], { sender }: Choices): Sender[] =>
  senders.map((row) => (sender === undefined ? row : { ...row, check: row.email === sender }));

export const filterOf = (senders: readonly Sender[], choices: Choices): SheetFilter => ({
  data_filter: sendersWith(senders, choices),
  search: choices.search.trim(),
  filter_pending_status: choices.filter_pending_status,
  filter_replied_status: choices.filter_replied_status,
});

/** Selects a sender. The user's own threads can't be filtered by reply status, so it's reset for them. */
export const withSender = (choices: Choices, sender: Sender['email'], user: string): Choices =>
  sender === user ? { ...choices, sender, filter_pending_status: 0, filter_replied_status: 0 } : { ...choices, sender };

const chosenIn = (senders: readonly Sender[]) => senders.find(({ check }) => check)?.email;

/** Whether applying the choices would change what the inbox shows. */
export function hasUnappliedChoices(senders: readonly Sender[], choices: Choices, applied: Plain | null): boolean {
  const now = (applied && 'data_filter' in applied ? applied : filterOf(senders, defaultChoices)) as SheetFilter;
  return (
    chosenIn(sendersWith(senders, choices)) !== chosenIn(now.data_filter) ||
    choices.search !== now.search ||
    choices.filter_pending_status !== now.filter_pending_status ||
    choices.filter_replied_status !== now.filter_replied_status
  );
}
