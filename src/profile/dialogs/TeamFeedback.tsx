import type { HostedProps } from '../hosted';

/** Who gets the team's feedback during the holiday. */
export function TeamFeedback(_: HostedProps) {
  return null;
}
