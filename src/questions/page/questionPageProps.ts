import type { ComponentType } from 'react';
import type { QuestionItem } from '#/app/store';

/** Props of all check-in pages. Each question mounts its own page, also after one of the same type. */
export interface QuestionPageProps {
  item: QuestionItem;
  /**
   * Call it at every press that answers the question. Returns true for
   * the first one while the device is online; ignore the others.
   */
  takeAnswer(): boolean;
}

export type QuestionPage = ComponentType<QuestionPageProps>;
