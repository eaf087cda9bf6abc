import type { HostedProps } from '../hosted';

/** Chooses what the activity tab shows. */
export function ActivityFilter(_: HostedProps) {
  return null;
}
