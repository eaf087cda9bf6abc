import type { HostedProps } from '../hosted';

/** Explains the figures of a person's conversations. */
export function ConversationStats(_: HostedProps) {
  return null;
}
