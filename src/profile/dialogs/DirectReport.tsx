import type { HostedProps } from '../hosted';

/** Asks the administrators to give somebody of the team (`editMyDirect` of the store) another manager. */
export function DirectReport(_: HostedProps) {
  return null;
}
