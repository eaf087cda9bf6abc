import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';
import type {
  pressKeyProps as web,
  contextMenuProps as webContextMenu,
  declineKeyProps as webDecline,
  escapeKeyProps as webEscape,
} from './keyboardProps';

export const contextMenuProps: typeof webContextMenu = () => ({});
export const arrowKeyProps = {};

export const pressKeyProps: typeof web = (_role, onHold) =>
  onHold
    ? {
        accessibilityActions: [{ name: 'longpress' }],
        onAccessibilityAction: (event: AccessibilityActionEvent) =>
          event.nativeEvent.actionName === 'longpress' && onHold(event as unknown as GestureResponderEvent),
      }
    : {};

export const escapeKeyProps: typeof webEscape = (onEscape) => ({ onAccessibilityEscape: onEscape });

export const declineKeyProps: typeof webDecline = (label, onDecline) => ({
  accessibilityActions: [{ name: 'decline', label }],
  onAccessibilityAction: (event: AccessibilityActionEvent) => event.nativeEvent.actionName === 'decline' && onDecline(),
});
