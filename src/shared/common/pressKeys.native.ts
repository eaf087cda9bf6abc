import type { AccessibilityActionEvent, GestureResponderEvent } from 'react-native';
import type {
  pressKeys as web,
  contextMenuOpens as webContextMenu,
  declineKey as webDecline,
  escapeKey as webEscape,
} from './pressKeys';

export const contextMenuOpens: typeof webContextMenu = () => ({});
export const arrowKeys = {};

export const pressKeys: typeof web = (_role, onHold) =>
  onHold
    ? {
        accessibilityActions: [{ name: 'longpress' }],
        onAccessibilityAction: (event: AccessibilityActionEvent) =>
          event.nativeEvent.actionName === 'longpress' && onHold(event as unknown as GestureResponderEvent),
      }
    : {};

export const escapeKey: typeof webEscape = (onEscape) => ({ onAccessibilityEscape: onEscape });

export const declineKey: typeof webDecline = (label, onDecline) => ({
  accessibilityActions: [{ name: 'decline', label }],
  onAccessibilityAction: (event: AccessibilityActionEvent) => event.nativeEvent.actionName === 'decline' && onDecline(),
});
