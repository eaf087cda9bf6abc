import { AccessibilityInfo, type HostInstance } from 'react-native';
import type { takeFocus as web } from './takeFocus';

export const takeFocus: typeof web = (part) => {
  if (part) AccessibilityInfo.sendAccessibilityEvent(part as HostInstance, 'focus');
};
