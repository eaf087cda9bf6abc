import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';
import type { pressKeys as web } from './pressKeys';

export const pressKeys: typeof web = (_role, onHold) =>
  onHold
    ? {
        accessibilityActions: [{ name: 'longpress' }],
        onAccessibilityAction: (event: AccessibilityActionEvent) =>
          event.nativeEvent.actionName === 'longpress' && onHold(event as unknown as GestureResponderEvent),
      }
    : {};
