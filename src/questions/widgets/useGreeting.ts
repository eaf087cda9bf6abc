import { useCallback, useState } from 'react';
import { useTimers } from '#/shared/scene/hooks';

/** Which of the character's two bubbles show, and the function that makes it greet. */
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
