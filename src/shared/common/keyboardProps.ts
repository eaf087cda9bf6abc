import type { GestureResponderEvent } from 'react-native';

export type Hold = ((event: GestureResponderEvent) => void) | null;

interface Key {
  key: string;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
}

/**
 * Lets the right mouse button, the menu key and Shift+F10 open what a long press opens. React Native for Web overwrites an
 * `onContextMenu` prop, so the element itself listens. Of nested controls the innermost one answers.
 */
export const contextMenuProps = (onHold?: Hold): object =>
  onHold
    ? {
        ref(element: HTMLElement | null) {
          if (!element) return;
          // The role "group" doesn't get its name from its content.
          if (element.role === 'group' && !element.ariaLabel) element.ariaLabelledByElements = [element];
          // oxlint-disable-next-line unicorn/prefer-add-event-listener -- replaces the handler of the last render
          element.oncontextmenu = (event) => {
            // A long press by finger has its own handler.
            if (event.defaultPrevented || event.pointerType === 'touch') return;
            event.preventDefault();
            onHold(event as unknown as GestureResponderEvent);
          };
        },
      }
    : {};

/**
 * Lets the Space key press tabs, switches and other selectable controls: by default browsers do so for buttons only.
 */
export function pressKeyProps(role: string, onHold?: Hold): object {
  const held = onHold && {
    ...contextMenuProps(onHold),
    'aria-haspopup': 'dialog',
    ...(role === 'none' && { role: 'group' }),
  };
  if (role === 'button' || role === 'none') return held ?? {};
  const isOwn = ({ target, currentTarget }: Key) => target === currentTarget;
  return {
    ...held,
    // By default Space scrolls the page.
    onKeyDownCapture: (event: Key) => event.key === ' ' && isOwn(event) && event.preventDefault(),
    onKeyUp: (event: Key) => event.key === ' ' && isOwn(event) && (event.currentTarget as HTMLElement).click(),
  };
}

/** Lets the up and down keys move the focus between a search field and the results below it. */
export const arrowKeyProps: object = {
  onKeyDownCapture(event: Key & { nativeEvent: KeyboardEvent }) {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    // While an input method shows its candidates, the keys choose among these.
    if (!step || event.nativeEvent.isComposing) return;
    // Skips the field's clear button: it has a label, the results have none.
    const stops = (event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>(
      'input, button:enabled:not([aria-label])',
    );
    stops[[...stops].indexOf(event.target as HTMLElement) + step]?.focus();
    event.preventDefault();
  },
};

/** Props that call `onEscape` for the Escape key, but not for one pressed in a dialog: React also reports that here. */
export const escapeKeyProps = (onEscape: () => void): object => ({
  onKeyUp: ({ key, target, currentTarget }: Key) =>
    key === 'Escape' && (currentTarget as HTMLElement).contains(target as HTMLElement) && onEscape(),
});

/**
 * Props that let the Delete key dismiss what a finger can swipe away. `label` names the action for screen readers on
 * phones.
 */
export const declineKeyProps = (_label: string, onDecline: () => void): object => ({
  'aria-keyshortcuts': 'Delete',
  onKeyUp: ({ key }: Key) => key === 'Delete' && onDecline(),
});
