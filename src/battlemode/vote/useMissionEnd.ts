import { useState } from 'react';
import { useLeaveAtEnd } from '../parts/useLeaveAtEnd';
import { MissionOverError } from '../records';

/** Watches what the user sends: the cloud refuses it once the mission is over. */
export function useMissionEnd(leave: () => void): (sent: Promise<void>) => Promise<void> {
  const [isOver, setOver] = useState(false);
  useLeaveAtEnd(isOver, leave);
  return (sent) =>
    sent.catch((error: unknown) => {
      if (error instanceof MissionOverError) setOver(true);
      throw error;
    });
}
