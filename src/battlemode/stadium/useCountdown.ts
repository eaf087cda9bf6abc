import { useEffect, useState } from 'react';
import { countdown } from '#/shared/battle/week';
import { userTime } from '#/shared/time';

const SECOND = 1000;

/** What is left of the battle week where the user lives. Followed by the second, it changes with the user's clock. */
export function useCountdown(timezone: number | null | undefined): string {
  const [left, setLeft] = useState(() => countdown(userTime(timezone)));
  useEffect(() => {
    const look = () => setLeft(countdown(userTime(timezone)));
    look();
    const timer = setInterval(look, SECOND);
    return () => clearInterval(timer);
  }, [timezone]);
  return left;
}
