import type { HostedProps } from '../hosted';

/** Asks the administrators to add somebody to the team. */
export function AddMember(_: HostedProps) {
  return null;
}
