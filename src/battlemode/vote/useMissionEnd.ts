import { useState } from 'react';
import { useLeavingAtEnd } from '../parts/useLeavingAtEnd';
import { MissionOver } from '../records';

/** Watches what the user sends: the cloud refuses it once the mission is over. */
export function useMissionEnd(leave: () => void): (sent: Promise<void>) => Promise<void> {
  const [isOver, setOver] = useState(false);
  useLeavingAtEnd(isOver, leave);
  return (sent) =>
    sent.catch((error: unknown) => {
      if (error instanceof MissionOver) setOver(true);
      throw error;
    });
}
