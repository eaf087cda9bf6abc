import { type ReactNode, useContext, useEffect, useState } from 'react';
import { SceneHasArrived } from '#/app/router/sceneId';

/** Whether the scene can be seen. */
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

/** What would keep the rest of its scene waiting if it came with it: films, weather. */
export const Afterwards = ({ children }: { children: ReactNode }) => useStands() && children;
