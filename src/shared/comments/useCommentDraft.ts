import { useEffect, useEffectEvent, useRef } from 'react';
import { findPersistedFile } from '#/shared/attachments/persistedFile';
import { inBackground } from '#/shared/inBackground';
import { useRestoreUnsent } from '#/shared/writing/drafts/unsentDrafts';
import { useDraft } from '#/shared/writing/drafts/useDraft';
import type { CommentSection } from './commentSections';
import { type Draft, draftKey, emptyDraft, hasArrived, isEmpty } from './sendComment';

/** What the user is about to say in a conversation: half a comment from before, or what the cloud did not take. */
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
    // One that came back at the last visit may have arrived since.
    if (!sent || sent === returned.current) return;
    const look = hasArrived({ ...emptyDraft, sent }).then((isThere) => isThere && forget(sent));
    inBackground(look, 'An unsent comment was not looked for');
  }, [sent]);
  const setPicture = useEffectEvent((next: Draft['picture']) => change((now) => ({ ...now, picture: next })));
  useEffect(() => {
    if (!picture) return undefined;
    let wanted = true;
    void findPersistedFile(picture).then((found) => wanted && found !== picture && setPicture(found));
    return () => {
      wanted = false;
    };
  }, [picture]);
  return [draft, change] as const;
}
