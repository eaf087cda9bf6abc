import { useEffect } from 'react';
import { useIsSceneFocused } from '#/shared/scene/hooks';

/** Once it is known that a mission is over, its users leave for the stadium, which tells how it has ended. */
export function useLeaveAtEnd(isOver: boolean, leave: () => void): void {
  const isOnTop = useIsSceneFocused();
  useEffect(() => {
    if (isOver && isOnTop) leave();
  }, [isOver, isOnTop, leave]);
}
