import { useState } from 'react';
import { useLeaveAtEnd } from '../parts/useLeaveAtEnd';
import { MissionOverError } from '../records';

/** Returns a function that wraps a write, and leaves the scene if the server rejects it because the mission is over. */
export function useMissionEnd(leave: () => void): (sent: Promise<void>) => Promise<void> {
  const [isOver, setOver] = useState(false);
  useLeaveAtEnd(isOver, leave);
  return (sent) =>
    sent.catch((error: unknown) => {
      if (error instanceof MissionOverError) setOver(true);
      throw error;
    });
}
