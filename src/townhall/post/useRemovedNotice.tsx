import { type ReactNode, useState } from 'react';
import { Notice } from '#/shared/common/Notice';
import { PostRemovedError } from './records';

/** Watches what the user chooses in a post, and tells if that was removed meanwhile. */
export function useRemovedNotice(): [ReactNode, (sent: Promise<void>) => Promise<void>] {
  const [isGone, setGone] = useState(false);
  const notice = isGone && (
    <Notice title="Alert" onClose={() => setGone(false)}>
      This post is not there any more.
    </Notice>
  );
  const watch = (sent: Promise<void>) =>
    sent.catch((error: unknown) => {
      if (error instanceof PostRemovedError) setGone(true);
      throw error;
    });
  return [notice, watch];
}
