import { useEffect, useState } from 'react';
import { toggled } from '../values';

const MOST = 2;
const TOLD_FOR = 2000;

/** Up to two of the company's values. `toast` tells for a moment that there are two already. */
export function useValueChoice() {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [refused, setRefused] = useState(0);
  useEffect(() => {
    if (!refused) return undefined;
    const timer = setTimeout(() => setRefused(0), TOLD_FOR);
    return () => clearTimeout(timer);
  }, [refused]);
  return {
    chosen,
    toggle(key: string) {
      const next = toggled(chosen, key);
      if (next.length > MOST) setRefused(refused + 1);
      else setChosen(next);
    },
    clear: () => setChosen([]),
    toast: refused ? 'You can select a maximum of 2. Make them count' : undefined,
  };
}
