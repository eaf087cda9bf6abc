import type { HostedProps } from '../hosted';

export function LanguagePicker(_: HostedProps) {
  return null;
}
