import { useEffect, useEffectEvent, useRef } from 'react';
import { findPersistedFile } from '#/shared/attachments/persistedFile';
import { inBackground } from '#/shared/inBackground';
import { useRestoreUnsent } from '#/shared/writing/drafts/unsentDrafts';
import { useDraft } from '#/shared/writing/drafts/useDraft';
import type { CommentSection } from './commentSections';
import { type Draft, draftKey, emptyDraft, hasArrived, isEmpty } from './sendComment';

/** The draft of a new comment: an unfinished one of the last visit, or one that could not be sent. */
export function useCommentDraft(section: CommentSection) {
  const [draft, change] = useDraft<Draft>(draftKey(section), emptyDraft, isEmpty);
  const { picture, sent } = draft;
  const returned = useRef(sent);
  useRestoreUnsent<Draft>(draftKey(section), {
    isFree: !draft.text && !picture && !draft.answered,
    hasArrived,
    restore(unsent) {
      returned.current = unsent.sent;
      change(unsent);
    },
  });
  const forget = useEffectEvent((arrived: Draft['sent']) => change((now) => (now.sent === arrived ? emptyDraft : now)));
  useEffect(() => {
    // A comment that could not be sent during an earlier visit may have reached the server since.
    if (!sent || sent === returned.current) return;
    const check = hasArrived({ ...emptyDraft, sent }).then((isThere) => isThere && forget(sent));
    inBackground(check, 'Could not check whether an unsent comment has reached the server');
  }, [sent]);
  const setPicture = useEffectEvent((next: Draft['picture']) => change((now) => ({ ...now, picture: next })));
  useEffect(() => {
    if (!picture) return undefined;
    let isMounted = true;
    void findPersistedFile(picture).then((found) => isMounted && found !== picture && setPicture(found));
    return () => {
      isMounted = false;
    };
  }, [picture]);
  return [draft, change] as const;
}
