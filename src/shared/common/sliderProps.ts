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

/**
 * Props that make a draggable control usable by keyboard and screen reader. `move` goes one step; Enter or a double tap
 * calls `letGo`.
 */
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
