import { useEffect, useEffectEvent } from 'react';
import type { Report } from '#/shared/people';
import { useRecord } from '#/shared/reading';
import { addDays, userDay } from '#/shared/time';
import { useUser } from '#/shared/user';
import { drafts } from '#/shared/writing/drafts';
import { useDraft } from '#/shared/writing/drafts/useDraft';
import { readTemplate } from './records';
import { emptyReview, type Review, type Template, withTemplate } from './review';

/** A review speaks of the past month: what nobody has finished after a week is begun anew. */
const DAYS = 7;

const draftOf = (email: string): string => `review/${email}`;

/** The cloud has it. */
export const forgetReview = (email: string): void => drafts.remove(draftOf(email));

/** What is written about somebody. Once it has begun, the company's template fills what is still empty. */
export function useReview({ email, team = '' }: Report, begun: boolean) {
  const until = addDays(userDay(useUser()?.timezone), DAYS);
  /** Answers come late: each changes its own part of what stands there by then. */
  const [review, change] = useDraft<Review>({ about: draftOf(email), until }, emptyReview);

  const { record: template } = useRecord(readTemplate, begun && !review.prepared ? email : undefined, team);
  const fill = useEffectEvent((found: Template | null) => change((now) => withTemplate(now, found)));
  useEffect(() => {
    if (template !== undefined) fill(template);
  }, [template]);

  return { review, change };
}
