import { useRef } from 'react';
import { AccessibilityInfo, type HostInstance } from 'react-native';
import type {
  takeFocus as web,
  setInert as webAside,
  passFocus as webPass,
  useReturnFocus as webReturn,
} from './takeFocus';

export const takeFocus: typeof web = (part) => {
  if (part) AccessibilityInfo.sendAccessibilityEvent(part as HostInstance, 'focus');
};

export const moveFocus = takeFocus;

/** Not needed on phones: `OverlayHost` moves the focus. */
export const makeFocusable: typeof web = () => {};
export const useDialogFocus = () => makeFocusable;

/** Not needed on phones: their screen readers continue next to a removed element by themselves. */
export const passFocus: typeof webPass = () => {};
export const useReturnFocus: typeof webReturn = () => useRef(null);

export const setInert: typeof webAside = (part, isInert) => {
  const hidden = {
    accessibilityElementsHidden: isInert,
    importantForAccessibility: isInert ? 'no-hide-descendants' : 'auto',
  };
  (part as HostInstance | null)?.setNativeProps(hidden);
};
