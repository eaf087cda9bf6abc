import { useEffect, useState } from 'react';
import { useUser } from '#/shared/user';
import { type Achievements, markSeen } from '../records';
import { type Unseen, unseenOf } from './achievements';

/** Badges on which somebody was congratulated here, which records that were read before do not tell. */
const congratulated = new Set<string>();

/** What a track has brought since the user last looked at it: shown once, and noted in the cloud. */
export function useCongratulation(email: string, track: string | undefined, achievements: Achievements | undefined) {
  const isOwn = useUser()?.email === email;
  const [shown, setShown] = useState<readonly Unseen[]>([]);
  useEffect(() => {
    if (!isOwn || !track || !achievements) return;
    const placeOf = (key: string) => `${email}/${key}`;
    const fresh = unseenOf(achievements, track).filter(({ key }) => !congratulated.has(placeOf(key)));
    if (fresh.length === 0) return;
    const keys = fresh.map(({ key }) => key);
    for (const key of keys) congratulated.add(placeOf(key));
    setShown(fresh);
    void markSeen(email, keys).then((noted) => {
      // The next visit says it again.
      for (const key of keys) if (!noted.includes(key)) congratulated.delete(placeOf(key));
    });
  }, [isOwn, email, track, achievements]);
  return [shown, () => setShown([])] as const;
}
