import { useEffect, useState } from 'react';
import { currentUser } from '#/shared/user';
import type { VillageNews } from './news';
import { checkActivityFeedNotifications } from './readNews';

interface State {
  /** The number on the button that leads to the village. */
  badge: number;
  news: readonly VillageNews[];
  /** The user has not been invited to the village before. */
  invited: boolean;
}

/** Checks on each visit of the scene what is new in the village. */
export function useVillageNews(visit: number): State {
  const [state, setState] = useState<State>({ badge: 0, news: [], invited: false });
  useEffect(() => {
    const user = currentUser();
    if (visit === 0 || !user) return undefined;
    let wanted = true;
    checkActivityFeedNotifications(user, () => wanted).then(
      (news) => {
        if (!news) setState({ badge: 1, news: [], invited: true });
        else if (news.length > 0) setState({ badge: news.length, news, invited: false });
      },
      (error: unknown) => console.warn('The news of the village was not loaded', error),
    );
    return () => {
      wanted = false;
    };
  }, [visit]);
  return state;
}
