import type { ComponentType } from 'react';
import type { QuestionItem } from '#/app/store';

/** Every page of the check-in. Each question gets a page of its own, also two of a kind in a row. */
export interface QuestionPageProps {
  item: QuestionItem;
  /** Asked at every press that would answer: true once, for the first press while the phone is online. */
  takeAnswer(): boolean;
}

export type QuestionPage = ComponentType<QuestionPageProps>;
