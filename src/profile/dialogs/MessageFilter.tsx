import type { HostedProps } from '../hosted';

/** Chooses whose messages the inbox shows, and which. */
export function MessageFilter(_: HostedProps) {
  return null;
}
