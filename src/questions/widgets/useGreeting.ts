import { useCallback, useState } from 'react';
import { useTimers } from '#/shared/scene/hooks';

/** Returns which of the character's two speech bubbles are shown, and a function that starts the greeting. */
export function useGreeting(): [first: boolean, second: boolean, greet: () => void] {
  const [shown, setShown] = useState({ first: false, second: false });
  const after = useTimers();
  const greet = useCallback(() => {
    after(800, () => setShown(({ second }) => ({ first: true, second })));
    after(1600, () => setShown({ first: true, second: true }));
    after(4600, () => setShown({ first: false, second: false }));
  }, [after]);
  return [shown.first, shown.second, greet];
}
