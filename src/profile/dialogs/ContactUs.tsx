import type { HostedProps } from '../hosted';

/** Ways to reach the people behind the app. */
export function ContactUs(_: HostedProps) {
  return null;
}
