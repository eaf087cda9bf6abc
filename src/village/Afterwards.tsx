import { type ReactNode, useContext, useEffect, useState } from 'react';
import { SceneHasArrived } from '#/app/router/sceneId';

/** Whether land and buildings can be seen. */
export function useStands(): boolean {
  const hasArrived = useContext(SceneHasArrived);
  const [stands, setStands] = useState(false);
  useEffect(() => {
    if (!hasArrived) return undefined;
    const frame = requestAnimationFrame(() => setStands(true));
    return () => cancelAnimationFrame(frame);
  }, [hasArrived]);
  return stands;
}

/** What moves in the village. It would keep land and buildings waiting if it came with them. */
export const Afterwards = ({ children }: { children: ReactNode }) => useStands() && children;
