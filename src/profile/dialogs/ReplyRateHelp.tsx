import type { HostedProps } from '../hosted';

/** Explains the reply rate. */
export function ReplyRateHelp(_: HostedProps) {
  return null;
}
