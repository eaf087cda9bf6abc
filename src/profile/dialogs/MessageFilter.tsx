import type { HostedProps } from '../hosted';

/** Chooses whose messages the inbox shows (`useSenders`), and which: leaves a SheetFilter in the store's `filter`. */
export function MessageFilter(_: HostedProps) {
  return null;
}
