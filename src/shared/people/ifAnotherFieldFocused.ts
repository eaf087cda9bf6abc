import type { BlurEvent } from 'react-native';

/** Acts when the user has left a field for another one. A tap on what the field has found, or beside it, leaves it open. */
export function ifAnotherFieldFocused({ nativeEvent }: BlurEvent, act: () => void): void {
  const { relatedTarget: next } = nativeEvent as unknown as FocusEvent;
  if (next instanceof HTMLElement && next.matches('input, textarea')) act();
}
