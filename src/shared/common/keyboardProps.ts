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
          // A group takes no name from its content by itself.
          if (element.role === 'group' && !element.ariaLabel) element.ariaLabelledByElements = [element];
          // oxlint-disable-next-line unicorn/prefer-add-event-listener -- takes the place of the last rendering's
          element.oncontextmenu = (event) => {
            // A finger's long press has its own event.
            if (event.defaultPrevented || event.pointerType === 'touch') return;
            event.preventDefault();
            onHold(event as unknown as GestureResponderEvent);
          };
        },
      }
    : {};

/** In browsers Space presses buttons only: here it also presses tabs, switches and whatever else can be chosen. */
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
    // Else the page scrolls.
    onKeyDownCapture: (event: Key) => event.key === ' ' && isOwn(event) && event.preventDefault(),
    onKeyUp: (event: Key) => event.key === ' ' && isOwn(event) && (event.currentTarget as HTMLElement).click(),
  };
}

/** For a search field together with the names below it: the up and down keys lead from one to the next. */
export const arrowKeyProps: object = {
  onKeyDownCapture(event: Key) {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    if (!step) return;
    // The cross in the field has a label, the names have none.
    const stops = (event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>(
      'input, button:enabled:not([aria-label])',
    );
    stops[[...stops].indexOf(event.target as HTMLElement) + step]?.focus();
    event.preventDefault();
  },
};

/** For what can be left by a key: Escape. */
export const escapeKeyProps = (onEscape: () => void): object => ({
  onKeyUp: ({ key }: Key) => key === 'Escape' && onEscape(),
});

/** For what a finger drags away: Delete. `label` says so where keys are no choice. */
export const declineKeyProps = (_label: string, onDecline: () => void): object => ({
  'aria-keyshortcuts': 'Delete',
  onKeyUp: ({ key }: Key) => key === 'Delete' && onDecline(),
});
