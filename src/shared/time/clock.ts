import { useSyncExternalStore } from 'react';
import { onForeground } from '#/shared/device/foreground';
import { deviceDay } from './index';

const LOOK = 5000;
const MINUTE = 60_000;

function follow(look: () => void): () => void {
  const timer = setInterval(look, LOOK);
  const stop = onForeground(look);
  return () => {
    clearInterval(timer);
    stop();
  };
}

/**
 * Something that follows from the time, such as `useClock(isDaytime)`, also as it changes while somebody looks. Read
 * without it while drawing, the React compiler keeps the first answer.
 */
export const useClock = <T extends string | number | boolean>(read: () => T): T => useSyncExternalStore(follow, read);

/** The phone's day. */
export const useToday = (): string => useClock(deviceDay);

/** The moment, to the minute. */
export const useNow = (): Date => new Date(useClock(minute) * MINUTE);
const minute = () => Math.floor(Date.now() / MINUTE);
