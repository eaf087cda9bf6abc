import { useEffect } from 'react';
import { useIsSceneFocused } from '#/shared/scene/hooks';

/** Opens the stadium, which shows the result, once the mission is known to be over. */
export function useLeaveAtEnd(isOver: boolean, leave: () => void): void {
  const isOnTop = useIsSceneFocused();
  useEffect(() => {
    if (isOver && isOnTop) leave();
  }, [isOver, isOnTop, leave]);
}
