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

/** Level for the badge. A new level is returned as `next`, and stored as seen, only if the scene celebrates it. */
export function useLevel(celebrates: boolean): Level {
  const cloudLevel = useCloudLevel();
  const [shown, setShown] = useState<Level>(() => {
    const seenLevel = currentUser()?.star ?? 0;
    return { level: celebrates ? seenLevel : (cloudLevel ?? seenLevel) };
  });
  const { level, next } = shown;
  const latest = next ?? level;
  if (celebrates && cloudLevel !== undefined && cloudLevel !== latest) setShown({ level: latest, next: cloudLevel });
  useEffect(() => {
    // Stored even if the user leaves before the animation has ended.
    if (next !== undefined) setTimeout(() => store.dispatch(setUserStarEngagement({ star: next })), 600);
  }, [next]);
  return shown;
}
