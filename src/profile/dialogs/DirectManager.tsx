import type { HostedProps } from '../hosted';

/** Asks the administrators for another manager, and says when the request is sent. */
export function DirectManager(_: HostedProps) {
  return null;
}
