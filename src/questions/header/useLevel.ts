import { useEffect, useState } from 'react';
import { setBadge, setUserEngagement, setUserStarEngagement } from '#/shared/actions';
import { store } from '#/app/store';
import { currentUser } from '#/shared/user';
import { type Engagement, followUser } from './followUser';

interface Level {
  level: number;
  next?: number;
  isManager: boolean;
}

/** Follows the user's record for as long as the header shows. Gives the level, and a new one to celebrate. */
export function useLevel(celebrates: boolean): Level {
  const [held, setHeld] = useState<Level>(() => {
    const user = currentUser();
    return { level: user?.star ?? 0, isManager: user?.isManager ?? false };
  });
  useEffect(() => {
    const user = currentUser();
    if (!user) return undefined;
    const take = ({ star }: Engagement) => {
      const level = Number(star);
      if (!Number.isFinite(level) || level === currentUser()?.star) return;
      setHeld((before) => ({ ...before, level: before.next ?? before.level, next: level }));
      // Whoever leaves before the show has seen enough of it.
      setTimeout(() => store.dispatch(setUserStarEngagement({ star: level })), 600);
    };
    return followUser(user.email, {
      unread: (messages) => store.dispatch(setBadge(messages)),
      engagement: celebrates ? take : undefined,
      read({ engagement, powerup }) {
        const past30days: Engagement | undefined = engagement?.past30days;
        if (powerup?.onegem) setHeld((before) => ({ ...before, isManager: true }));
        if (!past30days) return;
        const { progress = 0, progress_color = '' } = past30days;
        store.dispatch(setUserEngagement({ progress, progress_color }));
        if (celebrates) take(past30days);
        else setHeld((before) => ({ ...before, level: Number(past30days.star) || 0 }));
      },
    });
  }, [celebrates]);
  return held;
}
