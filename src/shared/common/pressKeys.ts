import type { GestureResponderEvent } from 'react-native';

export type Hold = ((event: GestureResponderEvent) => void) | null;

interface Key {
  key: string;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
}

/** Browsers press buttons alone with Space, and hold nothing: here it chooses too, and the menu key holds. */
export function pressKeys(role: string, onHold?: Hold): object {
  const chooses = role !== 'button' && role !== 'none';
  if (!chooses && !onHold) return {};
  const isOwn = ({ target, currentTarget }: Key) => target === currentTarget;
  return {
    // Else the page scrolls.
    onKeyDownCapture: (event: Key) => chooses && event.key === ' ' && isOwn(event) && event.preventDefault(),
    onKeyUp: (event: Key) => {
      if (!isOwn(event)) return;
      if (chooses && event.key === ' ') (event.currentTarget as HTMLElement).click();
      if (event.key === 'ContextMenu') onHold?.(event as unknown as GestureResponderEvent);
    },
  };
}

/** For what can be left by a key: Escape. */
export const escapeKey = (onEscape: () => void): object => ({
  onKeyUp: ({ key }: Key) => key === 'Escape' && onEscape(),
});

/** For what a finger drags away: Delete. `label` says so where keys are no choice. */
export const declineKey = (_label: string, onDecline: () => void): object => ({
  'aria-keyshortcuts': 'Delete',
  onKeyUp: ({ key }: Key) => key === 'Delete' && onDecline(),
});
