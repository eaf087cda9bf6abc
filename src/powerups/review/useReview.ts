import { useEffect, useEffectEvent } from 'react';
import type { Report } from '#/shared/people';
import { useRecord } from '#/shared/reading';
import { addDays, userDay } from '#/shared/time';
import { useUser } from '#/shared/user';
import { drafts } from '#/shared/writing/drafts';
import { useDraft } from '#/shared/writing/drafts/useDraft';
import { readTemplate } from './records';
import { emptyReview, type Review, type Template, withTemplate } from './review';

/** Days after which an unfinished draft expires, because a review is about the past month. */
const DAYS = 7;

const draftOf = (email: string): string => `review/${email}`;

/** Deletes the draft of a review that the server has stored. */
export const forgetReview = (email: string): void => drafts.remove(draftOf(email));

/** Returns the draft of a review. Once the review has `begun`, the company's template fills its empty texts. */
export function useReview({ email, team = '' }: Report, begun: boolean) {
  const until = addDays(userDay(useUser()?.timezone), DAYS);
  /** Responses may arrive late, so `change` takes a function that updates the newest draft. */
  const [review, change] = useDraft<Review>({ about: draftOf(email), until }, emptyReview);

  const { record: template } = useRecord(readTemplate, begun && !review.prepared ? email : undefined, team);
  const fill = useEffectEvent((found: Template | null) => change((now) => withTemplate(now, found)));
  useEffect(() => {
    if (template !== undefined) fill(template);
  }, [template]);

  return { review, change };
}
