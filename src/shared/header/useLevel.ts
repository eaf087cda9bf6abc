import { useEffect, useState } from 'react';
import { store } from '#/app/store';
import { setUserStarEngagement } from '#/shared/actions';
import { currentUser } from '#/shared/user';
import { useCloudLevel } from '#/shared/user/level';

interface Level {
  level: number;
  /** A level that the user has not seen yet. */
  next?: number;
}

/** The level that the badge shows. Only where a new one is celebrated does the user get to know it. */
export function useLevel(celebrates: boolean): Level {
  const told = useCloudLevel();
  const [shown, setShown] = useState<Level>(() => {
    const seen = currentUser()?.star ?? 0;
    return { level: celebrates ? seen : (told ?? seen) };
  });
  const { level, next } = shown;
  const latest = next ?? level;
  if (celebrates && told !== undefined && told !== latest) setShown({ level: latest, next: told });
  useEffect(() => {
    // Whoever leaves before the show has seen enough of it.
    if (next !== undefined) setTimeout(() => store.dispatch(setUserStarEngagement({ star: next })), 600);
  }, [next]);
  return shown;
}
