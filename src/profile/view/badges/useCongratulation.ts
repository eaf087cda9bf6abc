import { useEffect, useState } from 'react';
import { useUser } from '#/shared/user';
import { type Achievements, markSeen } from '../records';
import { type Unseen, unseenOf } from './achievements';

/** Badges on which somebody was congratulated here, which records that were read before do not tell. */
const congratulated = new Set<string>();

const nothing: readonly Unseen[] = [];

/** What a track has brought since the user last looked at it: shown once, and noted in the cloud. */
export function useCongratulation(email: string, track: string | undefined, achievements: Achievements | undefined) {
  const isOwn = useUser()?.email === email;
  const [shown, setShown] = useState(nothing);
  // Whoever has read it here gets on, whatever the cloud has noted.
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
    void markSeen(email, keys).then((noted) => {
      // The next visit says it again.
      for (const key of keys) if (!noted.includes(key)) congratulated.delete(`${email}/${key}`);
    });
  }, [shown, email]);
  const close = () => {
    setRead([...read, ...shown]);
    setShown(nothing);
  };
  return [shown, close] as const;
}
