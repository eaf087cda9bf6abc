import type { BlurEvent } from 'react-native';

/**
 * Calls `act` if a field has lost the focus to another field, and not to a tap on the search results or beside them.
 */
export function ifAnotherFieldFocused({ nativeEvent }: BlurEvent, act: () => void): void {
  const { relatedTarget: next } = nativeEvent as unknown as FocusEvent;
  if (next instanceof HTMLElement && next.matches('input, textarea')) act();
}
