import { useEffect, useState } from 'react';
import { useIsOnTop } from '#/shared/scene/hooks';
import { MissionOver } from '../records';

/** Watches what the user sends: once the cloud refuses something because the mission is over, they leave for its result. */
export function useMissionEnd(leave: () => void): (sent: Promise<void>) => Promise<void> {
  const [isOver, setOver] = useState(false);
  const isOnTop = useIsOnTop();
  useEffect(() => {
    if (isOver && isOnTop) leave();
  }, [isOver, isOnTop, leave]);
  return (sent) =>
    sent.catch((error: unknown) => {
      if (error instanceof MissionOver) setOver(true);
      throw error;
    });
}
