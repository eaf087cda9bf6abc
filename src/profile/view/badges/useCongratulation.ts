import { useEffect, useState } from 'react';
import { useUser } from '#/shared/user';
import { type Achievements, markSeen } from '../records';
import { type Unseen, unseenOf } from './achievements';

/**
 * Badges that the user has been congratulated on since the app started. Achievements fetched earlier don't have them
 * marked yet.
 */
const congratulated = new Set<string>();

const nothing: readonly Unseen[] = [];

/**
 * Returns the new badges of a track, to congratulate the user on them once, and a function that closes the
 * congratulation. Marks them as seen on the server.
 */
export function useCongratulation(email: string, track: string | undefined, achievements: Achievements | undefined) {
  const isOwn = useUser()?.email === email;
  const [shown, setShown] = useState(nothing);
  // Closed congratulations stay closed, even if the server has not marked them.
  const [read, setRead] = useState(nothing);
  if (isOwn && track && achievements && shown === nothing) {
    const isNews = ({ key }: Unseen) => !congratulated.has(`${email}/${key}`) && !read.some((one) => one.key === key);
    const unseen = unseenOf(achievements, track).filter(isNews);
    if (unseen.length > 0) setShown(unseen);
  }
  useEffect(() => {
    if (shown === nothing) return;
    const keys = shown.map(({ key }) => key);
    for (const key of keys) congratulated.add(`${email}/${key}`);
    void markSeen(email, keys).then((marked) => {
      // Not marked on the server, so the next visit congratulates again.
      for (const key of keys) if (!marked.includes(key)) congratulated.delete(`${email}/${key}`);
    });
  }, [shown, email]);
  const close = () => {
    setRead([...read, ...shown]);
    setShown(nothing);
  };
  return [shown, close] as const;
}
