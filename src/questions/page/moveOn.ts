import { isOpen, open } from '#/app/router';
import { store } from '#/app/store';
import { nextPage } from '#/questions/list/shown';
import { isLast, shownItem } from '#/questions/list/move';
import { readHasSummary } from '#/questions/records';

export type Ending = 'spark' | 'quizend';

let usualEnding: Ending = 'quizend';

/** Finds out where the last page leads; home until the cloud has answered. */
export async function learnEnding(company: string): Promise<void> {
  usualEnding = (await readHasSummary(company)) ? 'spark' : 'quizend';
}

/** Whether the page of a question is the one that the check-in shows. */
export const isShown = ({ key }: { key: string }): boolean =>
  isOpen('questions') && shownItem(store.getState().main.questions)?.key === key;

/** Leaves the page of `item` for the next one or, after the last, for the summary or home. Without effect once that page has gone. */
export function moveOn(item: { key: string }, ending?: Ending): void {
  if (!isShown(item)) return;
  if (!isLast(store.getState().main.questions, item.key)) store.dispatch(nextPage(item.key));
  else open(ending ?? usualEnding);
}

/** Back to the check-in from a scene that took its place: on to what follows the page that led there. */
export function returnToQuestions(page: number, ending: Ending = usualEnding): void {
  const list = store.getState().main.questions;
  const left = list[page];
  if (!left || isLast(list, left.key)) return open(ending);
  store.dispatch(nextPage(left.key));
  open('questions');
}
