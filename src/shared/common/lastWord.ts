import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { listeners } from '#/shared/listeners';
import { useSteady } from '#/shared/scene/hooks';

/** Milliseconds in which a keyboard has had its last word. */
const SOON = 20;

const typed = listeners();

/** Every field tells of what is typed into it. */
export const noteTyping = typed.tell;

/**
 * For a button that sends what stands in a field: an iPhone corrects the last word as the button is tapped, and tells of it
 * only after the tap. The returned function waits for that, and calls `send` as it is then. A second tap meanwhile is none.
 */
export function useLastWord(send: () => unknown): () => void {
  const [turn, setTurn] = useState(0);
  const isWaiting = useRef(false);
  const newest = useSteady(send);
  // Once the field is drawn with its last word.
  useEffect(() => {
    if (turn === 0) return;
    isWaiting.current = false;
    newest();
  }, [turn, newest]);
  return () => {
    if (isWaiting.current) return;
    if (!Keyboard.isVisible()) return void newest();
    isWaiting.current = true;
    const end = () => {
      clearTimeout(timer);
      stop();
      setTurn((last) => last + 1);
    };
    const timer = setTimeout(end, SOON);
    const stop = typed.follow(end);
  };
}
