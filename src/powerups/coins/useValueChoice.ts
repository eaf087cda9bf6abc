import { useEffect, useState } from 'react';
import { toggled } from '../values';

const MAX_VALUES = 2;
const TOAST_MS = 2000;

/** The choice of up to two company values. `toast` is a message that shows briefly when the user taps a third one. */
export function useValueChoice() {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [refused, setRefused] = useState(0);
  useEffect(() => {
    if (!refused) return undefined;
    const timer = setTimeout(() => setRefused(0), TOAST_MS);
    return () => clearTimeout(timer);
  }, [refused]);
  return {
    chosen,
    toggle(key: string) {
      const next = toggled(chosen, key);
      if (next.length > MAX_VALUES) setRefused(refused + 1);
      else setChosen(next);
    },
    clear: () => setChosen([]),
    toast: refused ? 'You can select a maximum of 2. Make them count' : undefined,
  };
}
