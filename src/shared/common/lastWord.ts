import { Keyboard } from 'react-native';
import { listeners } from '#/shared/listeners';

/** Milliseconds in which a keyboard has had its last word. */
const SOON = 20;

const typed = listeners();

/** Every field tells of what is typed into it. */
export const noteTyping = typed.tell;

/**
 * An iPhone corrects the last word of a field as something else is tapped, and tells of it only after the tap. What the tap
 * does comes once that is drawn.
 */
export function afterLastWord(act: () => void): void {
  if (!Keyboard.isVisible()) return act();
  const end = () => {
    clearTimeout(timer);
    stop();
    setTimeout(act);
  };
  const timer = setTimeout(end, SOON);
  const stop = typed.follow(end);
}
