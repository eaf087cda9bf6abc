import { isOpen, open, succeed } from '#/app/router';
import { store } from '#/app/store';
import { currentCompany } from '#/shared/company';
import { isLast, shownItem } from './list';
import { nextPage } from './nextPage';

export type Ending = 'spark' | 'quizend';

/** Where the last page leads: home until the company is known. */
const usualEnding = (): Ending => (currentCompany().spark ? 'spark' : 'quizend');

/** Whether the page of a question is the one that the check-in shows. */
export const isShown = ({ key }: { key: string }): boolean =>
  isOpen('questions') && shownItem(store.getState().main.questions)?.key === key;

/** Leaves the page of `item` for the next one or, after the last, for the summary or home. Without effect once that page has gone. */
export function moveOn(item: { key: string }, ending?: Ending): void {
  if (!isShown(item)) return;
  if (!isLast(store.getState().main.questions, item.key)) store.dispatch(nextPage(item.key));
  else succeed('questions', ending ?? usualEnding());
}

/** Back to the check-in from a scene that took its place: on to what follows the page that led there. */
export function returnToQuestions(page: number): void {
  const list = store.getState().main.questions;
  const left = list[page];
  if (!left || isLast(list, left.key)) return open(usualEnding());
  store.dispatch(nextPage(left.key));
  open('questions');
}
