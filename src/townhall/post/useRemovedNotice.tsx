import { type ReactNode, useState } from 'react';
import { Notice } from '#/shared/common/Notice';
import { PostRemovedError } from './records';

/** Returns a notice, and a function that shows it if an answer fails because the post has been removed. */
export function useRemovedNotice(): [ReactNode, (sent: Promise<void>) => Promise<void>] {
  const [isGone, setGone] = useState(false);
  const notice = isGone && (
    <Notice title="Alert" onClose={() => setGone(false)}>
      This post is no longer available.
    </Notice>
  );
  const watch = (sent: Promise<void>) =>
    sent.catch((error: unknown) => {
      if (error instanceof PostRemovedError) setGone(true);
      throw error;
    });
  return [notice, watch];
}
