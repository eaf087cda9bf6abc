import type { HostedProps } from '../hosted';

export function MessageOptions(_: HostedProps) {
  return null;
}
