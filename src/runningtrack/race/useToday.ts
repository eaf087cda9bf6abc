import { useEffect, useState } from 'react';
import { onForeground } from '#/shared/device/foreground';
import { deviceDay } from '#/shared/time';

const LOOK = 5000;

/** The phone's day, also when it turns while somebody looks. */
export function useToday(): string {
  const [today, setToday] = useState(() => deviceDay());
  useEffect(() => {
    const look = () => setToday(deviceDay());
    const timer = setInterval(look, LOOK);
    const stop = onForeground(look);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
  return today;
}
