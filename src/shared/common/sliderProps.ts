import type { AccessibilityActionEvent } from 'react-native';

interface Key {
  key: string;
  preventDefault(): void;
}

const steps: Record<string, 1 | -1> = {
  ArrowRight: 1,
  ArrowUp: 1,
  increment: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  decrement: -1,
};

/** Makes what a finger drags a stop for keys and screen readers: `move` goes a step, `letGo` is Enter or a double tap. */
export function sliderProps(move: (step: 1 | -1) => void, letGo?: () => void) {
  const did = (what: string): boolean => {
    const step = steps[what];
    if (step) move(step);
    else if (letGo && (what === 'Enter' || what === 'activate')) letGo();
    else return false;
    return true;
  };
  return {
    accessible: true,
    tabIndex: 0 as const,
    onKeyDown: (event: Key) => did(event.key) && event.preventDefault(),
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }, ...(letGo ? [{ name: 'activate' }] : [])],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => void did(nativeEvent.actionName),
  };
}
